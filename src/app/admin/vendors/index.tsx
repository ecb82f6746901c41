import { Page } from '@/shell/Page';

export default function AdminVendorsRoute() {
  return <Page at="/admin/vendors" />;
}
