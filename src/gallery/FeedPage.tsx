import { useDealsThenRest } from '@/api/useDealsThenRest';
import { useOfferRows } from '@/features/cards/parts/useOfferRows';
import { Screen } from '@/shell/frame/Screen';
import { offersHref, productHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { useRoleTabs } from '@/shell/tabs/useRoleTabs';

/** The offers and the whole catalogue, as they follow a short page. */
export function FeedPage() {
  const { push } = useGuardedRouter();
  const { tabs, select } = useRoleTabs('customer');
  const feed = useDealsThenRest();
  const rows = useOfferRows(
    feed,
    (slug) => push(productHref(slug)),
    () => push(offersHref()),
  );
  return (
    <Screen
      title="Productos"
      tabs={tabs}
      onTabSelect={select}
      activeTab="orders"
      rows={rows}
      onEndReached={feed.more}
    />
  );
}
