import { VendorMembershipScreen } from '@/features/vendor/money/screens/VendorMembershipScreen';
import { Page } from '@/shell/Page';

export default function VendorMembershipRoute() {
  return <Page at="/vendor/membership">{(place) => <VendorMembershipScreen {...place} />}</Page>;
}
