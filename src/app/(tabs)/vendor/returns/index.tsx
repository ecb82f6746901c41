import { Page } from '@/shell/Page';

export default function VendorReturnsRoute() {
  return <Page at="/vendor/returns" />;
}
