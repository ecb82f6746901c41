import { Page } from '@/shell/Page';

export default function AdminOrderRoute() {
  return <Page at="/admin/orders/[id]" />;
}
