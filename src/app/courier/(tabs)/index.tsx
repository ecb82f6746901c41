import { Page } from '@/shell/Page';

export default function CourierRoute() {
  return <Page at="/courier" />;
}
