import { AdminStorefrontScreen } from '@/features/admin/storefront/screens/AdminStorefrontScreen';
import { Page } from '@/shell/Page';

export default function AdminStorefrontRoute() {
  return <Page at="/admin/storefront">{(place) => <AdminStorefrontScreen {...place} />}</Page>;
}
