import { AdminOffersScreen } from '@/features/admin/catalogue/screens/AdminOffersScreen';
import { Page } from '@/shell/Page';

export default function AdminOffersRoute() {
  return <Page at="/admin/offers">{(place) => <AdminOffersScreen {...place} />}</Page>;
}
