import { Page } from '@/shell/Page';

export default function VendorSettlementRoute() {
  return <Page at="/vendor/settlements/[id]" />;
}
