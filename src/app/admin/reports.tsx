import { Page } from '@/shell/Page';

export default function AdminReportsRoute() {
  return <Page at="/admin/reports" />;
}
