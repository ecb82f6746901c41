import { Page } from '@/shell/Page';

export default function CourierAvailableRoute() {
  return <Page at="/courier/available" />;
}
