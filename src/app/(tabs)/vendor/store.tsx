import { Page } from '@/shell/Page';

export default function VendorStoreRoute() {
  return <Page at="/vendor/store" />;
}
