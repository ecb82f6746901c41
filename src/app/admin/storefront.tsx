import { Page } from '@/shell/Page';

export default function AdminStorefrontRoute() {
  return <Page at="/admin/storefront" />;
}
