import { Page } from '@/shell/Page';

export default function VendorMembershipRoute() {
  return <Page at="/vendor/membership" />;
}
