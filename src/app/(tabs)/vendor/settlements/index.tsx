import { VendorSettlementsScreen } from '@/features/vendor/money/screens/VendorSettlementsScreen';
import { vendorRecordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function VendorSettlementsRoute() {
  const { push } = useGuardedRouter();
  const open = (id: string) => push(vendorRecordHref('settlements', id));
  return <Page at="/vendor/settlements">{(place) => <VendorSettlementsScreen {...place} onOpen={open} />}</Page>;
}
