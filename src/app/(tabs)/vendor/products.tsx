import { Page } from '@/shell/Page';

export default function VendorProductsRoute() {
  return <Page at="/vendor/products" />;
}
