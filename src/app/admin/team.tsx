import { Page } from '@/shell/Page';

export default function AdminTeamRoute() {
  return <Page at="/admin/team" />;
}
