import { Page } from '@/shell/Page';

export default function AdminStockRoute() {
  return <Page at="/admin/stock" />;
}
