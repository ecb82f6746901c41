import { Page } from '@/shell/Page';

export default function AdminSalesRoute() {
  return <Page at="/admin/sales" />;
}
