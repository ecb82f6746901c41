import { VendorInsightsScreen } from '@/features/vendor/money/screens/VendorInsightsScreen';
import { productHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function VendorInsightsRoute() {
  const { push } = useGuardedRouter();
  const open = (slug: string) => push(productHref(slug));
  return <Page at="/vendor/insights">{(place) => <VendorInsightsScreen {...place} onOpenProduct={open} />}</Page>;
}
