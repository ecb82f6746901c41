import { AdminSalesScreen } from '@/features/admin/boards/screens/AdminSalesScreen';
import { Page } from '@/shell/Page';

export default function AdminSalesRoute() {
  return <Page at="/admin/sales">{(place) => <AdminSalesScreen {...place} />}</Page>;
}
