import { AdminStockScreen } from '@/features/admin/catalogue/screens/AdminStockScreen';
import { Page } from '@/shell/Page';

export default function AdminStockRoute() {
  return <Page at="/admin/stock">{(place) => <AdminStockScreen {...place} />}</Page>;
}
