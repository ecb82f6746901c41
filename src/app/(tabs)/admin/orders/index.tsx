import { Page } from '@/shell/Page';

export default function AdminOrdersRoute() {
  return <Page at="/admin/orders" />;
}
