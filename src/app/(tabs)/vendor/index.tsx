import { Page } from '@/shell/Page';

export default function VendorRoute() {
  return <Page at="/vendor" />;
}
