import { VendorStoreScreen } from '@/features/vendor/store/screens/VendorStoreScreen';
import { vendorHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function VendorStoreRoute() {
  const { push } = useGuardedRouter();
  const open = (section: string) => push(vendorHref(section));
  return <Page at="/vendor/store">{(place) => <VendorStoreScreen {...place} onOpen={open} />}</Page>;
}
