import { AdminCouriersScreen } from '@/features/admin/couriers/screens/AdminCouriersScreen';
import { Page } from '@/shell/Page';

export default function AdminCouriersRoute() {
  return <Page at="/admin/couriers">{(place) => <AdminCouriersScreen {...place} />}</Page>;
}
