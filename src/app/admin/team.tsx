import { AdminTeamScreen } from '@/features/admin/team/screens/AdminTeamScreen';
import { Page } from '@/shell/Page';

export default function AdminTeamRoute() {
  return <Page at="/admin/team">{(place) => <AdminTeamScreen {...place} />}</Page>;
}
