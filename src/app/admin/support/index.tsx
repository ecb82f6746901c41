import { Page } from '@/shell/Page';

export default function AdminSupportRoute() {
  return <Page at="/admin/support" />;
}
