import { Page } from '@/shell/Page';

export default function VendorOffersRoute() {
  return <Page at="/vendor/offers" />;
}
