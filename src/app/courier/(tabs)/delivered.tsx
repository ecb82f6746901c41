import { Page } from '@/shell/Page';

export default function CourierDeliveredRoute() {
  return <Page at="/courier/delivered" />;
}
