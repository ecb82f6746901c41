import { Page } from '@/shell/Page';

export default function AdminRoutesRoute() {
  return <Page at="/admin/routes" />;
}
