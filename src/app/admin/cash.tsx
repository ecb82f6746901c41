import { AdminCashScreen } from '@/features/admin/couriers/screens/AdminCashScreen';
import { Page } from '@/shell/Page';

export default function AdminCashRoute() {
  return <Page at="/admin/cash">{(place) => <AdminCashScreen {...place} />}</Page>;
}
