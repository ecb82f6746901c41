import type { PendingStore } from '@/api/types/pendingStore';
import { formatDeduction, formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { groupRows } from '@/design/rows/groupRows';
import { ListRow } from '@/design/rows/ListRow';
import { pendingHolds } from '@/features/admin/money/model/pendingHolds';
import { RowFacts } from '@/ui/lists/RowFacts';

/** The stores that are owed something, for a list. */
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
  return <RowFacts lines={[line]} badges={pendingHolds(t, store).map((hold) => ({ ...hold, variant: 'soft' }))} />;
}
