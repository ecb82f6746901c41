import { VendorApplicationScreen } from '@/features/vendor/application/screens/VendorApplicationScreen';
import { VENDOR_ROOT } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function VendorApplyRoute() {
  const { dismissTo } = useGuardedRouter();
  const open = () => dismissTo(VENDOR_ROOT);
  return <Page at="/vendor/apply">{(place) => <VendorApplicationScreen {...place} onApproved={open} />}</Page>;
}
