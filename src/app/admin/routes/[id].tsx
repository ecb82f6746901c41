import { Page } from '@/shell/Page';

export default function AdminClosedRoute() {
  return <Page at="/admin/routes/[id]" />;
}
