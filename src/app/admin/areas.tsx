import { AdminAreasScreen } from '@/features/admin/areas/screens/AdminAreasScreen';
import { Page } from '@/shell/Page';

export default function AdminAreasRoute() {
  return <Page at="/admin/areas">{(place) => <AdminAreasScreen {...place} />}</Page>;
}
