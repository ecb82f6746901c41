import { VendorInsightsScreen } from '@/features/vendor/money/screens/VendorInsightsScreen';
import { Page } from '@/shell/Page';

export default function VendorInsightsRoute() {
  return <Page at="/vendor/insights">{(place) => <VendorInsightsScreen {...place} />}</Page>;
}
