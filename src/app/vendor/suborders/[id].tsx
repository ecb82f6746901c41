import { Page } from '@/shell/Page';

export default function VendorSuborderRoute() {
  return <Page at="/vendor/suborders/[id]" />;
}
