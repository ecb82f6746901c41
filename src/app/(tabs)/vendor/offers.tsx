import { VendorOffersScreen } from '@/features/vendor/catalogue/screens/VendorOffersScreen';
import { Page } from '@/shell/Page';

export default function VendorOffersRoute() {
  return <Page at="/vendor/offers">{(place) => <VendorOffersScreen {...place} />}</Page>;
}
