import { VendorProductsScreen } from '@/features/vendor/catalogue/screens/VendorProductsScreen';
import { Page } from '@/shell/Page';

export default function VendorProductsRoute() {
  return <Page at="/vendor/products">{(place) => <VendorProductsScreen {...place} />}</Page>;
}
