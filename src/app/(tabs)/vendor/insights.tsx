import { Page } from '@/shell/Page';

export default function VendorInsightsRoute() {
  return <Page at="/vendor/insights" />;
}
