import { Page } from '@/shell/Page';

export default function VendorReturnRoute() {
  return <Page at="/vendor/returns/[id]" />;
}
