import { AdminReviewsScreen } from '@/features/admin/catalogue/screens/AdminReviewsScreen';
import { Page } from '@/shell/Page';

export default function AdminReviewsRoute() {
  return <Page at="/admin/reviews">{(place) => <AdminReviewsScreen {...place} />}</Page>;
}
