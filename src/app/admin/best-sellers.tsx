import { AdminBestSellersScreen } from '@/features/admin/money/screens/AdminBestSellersScreen';
import { Page } from '@/shell/Page';

export default function AdminBestSellersRoute() {
  return <Page at="/admin/best-sellers">{(place) => <AdminBestSellersScreen {...place} />}</Page>;
}
