import { Page } from '@/shell/Page';

export default function VendorApplyRoute() {
  return <Page at="/vendor/apply" />;
}
