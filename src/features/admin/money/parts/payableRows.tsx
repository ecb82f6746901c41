import type { PendingStore } from '@/api/types/pendingStore';
import { formatDeduction, formatMoney } from '@/core/format/money';
import { type Translate, useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { groupRows } from '@/design/rows/groupRows';
import { ListRow } from '@/design/rows/ListRow';
import { type StatusBadgeProps } from '@/ui/blocks/StatusBadge';
import { RowFacts } from '@/ui/lists/RowFacts';
import { holdBadge } from '@/ui/model/badges';

/** List rows: the stores that the marketplace has to pay. */
export const payableRows = (stores: readonly PendingStore[], onOpen: (vendorId: string) => void) =>
  groupRows(
    stores,
    ({ vendor_id }) => vendor_id,
    (store, last) => <PayableStore store={store} last={last} onOpen={onOpen} />,
  );

type Props = { store: PendingStore; last: boolean; onOpen: (vendorId: string) => void };

function PayableStore({ store, last, onOpen }: Props) {
  const { t } = useTranslation();
  return (
    <ListRow
      last={last}
      title={store.vendor_name}
      subtitle={<PendingFacts store={store} />}
      amount={formatMoney(store.payable_net, store.currency)}
      amountCaption={t('settlements:admin.payable')}
      onPress={() => onOpen(store.vendor_id)}
    />
  );
}

function PendingFacts({ store }: { store: PendingStore }) {
  const { t } = useTranslation();
  const { payable_count: count, refunds_waiting: refunds, currency } = store;
  const line = joined(
    t('settlements:card.items', { count }),
    Number(refunds) > 0 && t('settlements:admin.refundsAmount', { amount: formatDeduction(refunds, currency) }),
  );
  return <RowFacts lines={[line]} badges={pendingHolds(t, store)} />;
}

/** Why some of the store's orders can't be paid yet, and how many. */
function pendingHolds(t: Translate, { uninvoiced_count, claimed_count }: PendingStore): StatusBadgeProps[] {
  const holds = [
    ['invoice', 'settlements:admin.uninvoicedCount', uninvoiced_count],
    ['claim', 'settlements:admin.claimedCount', claimed_count],
  ] as const;
  return holds.flatMap(([hold, text, count]) =>
    count > 0 ? { ...holdBadge(t, hold), label: t(text, { count }), variant: 'soft' } : [],
  );
}
