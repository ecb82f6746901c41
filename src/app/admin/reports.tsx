import { AdminReportsScreen } from '@/features/admin/money/screens/AdminReportsScreen';
import { Page } from '@/shell/Page';

export default function AdminReportsRoute() {
  return <Page at="/admin/reports">{(place) => <AdminReportsScreen {...place} />}</Page>;
}
