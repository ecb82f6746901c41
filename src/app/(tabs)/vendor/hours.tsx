import { VendorHoursScreen } from '@/features/vendor/store/screens/VendorHoursScreen';
import { Page } from '@/shell/Page';

export default function VendorHoursRoute() {
  return <Page at="/vendor/hours">{(place) => <VendorHoursScreen {...place} />}</Page>;
}
