import { Page } from '@/shell/Page';

export default function VendorSettlementsRoute() {
  return <Page at="/vendor/settlements" />;
}
