import { Page } from '@/shell/Page';

export default function AdminVendorRoute() {
  return <Page at="/admin/vendors/[id]" />;
}
