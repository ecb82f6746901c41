import { Page } from '@/shell/Page';

export default function AdminReviewsRoute() {
  return <Page at="/admin/reviews" />;
}
