import { Page } from '@/shell/Page';

export default function AdminSupportThreadRoute() {
  return <Page at="/admin/support/[id]" />;
}
