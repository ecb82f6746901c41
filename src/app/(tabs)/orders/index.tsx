import { Page } from '@/shell/Page';

export default function OrdersRoute() {
  return <Page at="/orders" />;
}
