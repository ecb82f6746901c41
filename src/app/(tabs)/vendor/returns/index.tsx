import { VendorReturnsScreen } from '@/features/vendor/orders/screens/VendorReturnsScreen';
import { vendorRecordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function VendorReturnsRoute() {
  const { push } = useGuardedRouter();
  const open = (id: string) => push(vendorRecordHref('returns', id));
  return <Page at="/vendor/returns">{(place) => <VendorReturnsScreen {...place} onOpen={open} />}</Page>;
}
