import { AdminPromosScreen } from '@/features/admin/promotions/screens/AdminPromosScreen';
import { Page } from '@/shell/Page';

export default function AdminPromosRoute() {
  return <Page at="/admin/promos">{(place) => <AdminPromosScreen {...place} />}</Page>;
}
