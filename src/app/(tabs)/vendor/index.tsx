import { VendorSubordersScreen } from '@/features/vendor/orders/screens/VendorSubordersScreen';
import { vendorRecordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function VendorRoute() {
  const { push } = useGuardedRouter();
  const open = (id: string) => push(vendorRecordHref('suborders', id));
  return <Page at="/vendor">{(place) => <VendorSubordersScreen {...place} onOpen={open} />}</Page>;
}
