import Compass from 'lucide-react-native/icons/compass';
import { useDeferredValue } from 'react';
import { View } from 'react-native';

import type { ProductSummary } from '@/api/types/productSummary';
import type { useDealsThenRest } from '@/api/useDealsThenRest';
import { useOffers } from '@/api/useOffers';
import { chunkPairs } from '@/core/arrays';
import { useTranslation } from '@/core/format/translation';
import { Loading } from '@/design/feedback/Loading';
import type { RowsModel } from '@/design/rows/RowList';
import { DealsRail } from '@/features/cards/parts/DealsRail';
import { keyOfPair, RowGap, ShopPair } from '@/features/cards/parts/productRows';
import { Section } from '@/ui/blocks/Section';
import { RetryAlert } from '@/ui/lists/RetryAlert';

export type OfferRow = { kind: 'dealsRail' | 'restHead' | 'failed' } | { kind: 'rest'; pair: ProductSummary[] };

type Options = {
  /** Adds padding, for a page that has none. */
  inset?: boolean;
  /** Hides the rows until the page's own content is there, which would push them down. */
  held?: boolean;
};

/** The rows below a short page's own content: the offers, then the rest of the catalogue. */
export function useOfferRows(
  { rest, isError, isLoadingMore, retry }: ReturnType<typeof useDealsThenRest>,
  onOpen?: (slug: string) => void,
  onSeeAll?: () => void,
  { inset = false, held = false }: Options = {},
): RowsModel<OfferRow> {
  const { t } = useTranslation();
  const due = useDeferredValue(true, false); // false in the first render, so that the page itself is drawn first
  const { isPending } = useOffers(); // the rail gets its height with them, and would push the rest down

  const contentOf = (row: OfferRow) => {
    if (row.kind === 'rest') return <ShopPair pair={row.pair} onOpen={onOpen} />;
    if (row.kind === 'failed') return <RetryAlert text={t('home:moreFailed')} onRetry={retry} />;
    return (
      <View className="pt-xl">
        {row.kind === 'dealsRail' ? (
          <DealsRail onOpen={onOpen} onSeeAll={onSeeAll} />
        ) : (
          <Section icon={Compass} title={t('home:afterDeals')} />
        )}
      </View>
    );
  };

  return {
    data: due && !held ? rowsOf(isPending ? [] : rest, isError) : [],
    keyOf: (row) => (row.kind === 'rest' ? `rest-${keyOfPair(row.pair)}` : row.kind),
    typeOf: ({ kind }) => kind,
    render: (row) => (inset ? <View className="px-lg">{contentOf(row)}</View> : contentOf(row)),
    gap: RowGap,
    footer: isLoadingMore ? <Loading size="inline" label={t('home:loadingMore')} /> : null,
  };
}

function rowsOf(rest: ProductSummary[], failed: boolean) {
  const rows: OfferRow[] = [{ kind: 'dealsRail' }];
  if (rest.length)
    rows.push({ kind: 'restHead' }, ...chunkPairs(rest).map((pair) => ({ kind: 'rest' as const, pair })));
  if (failed) rows.push({ kind: 'failed' });
  return rows;
}
