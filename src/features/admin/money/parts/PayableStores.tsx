import type { PendingStore } from '@/api/types/pendingStore';
import { formatDeduction, formatMoney } from '@/core/money';
import { useTranslation } from '@/core/translation';
import { joined } from '@/core/wording';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { pendingHolds } from '@/features/vendor/money/model/pendingHolds';
import { RowFacts } from '@/ui/lists/RowFacts';

type Props = { stores: readonly PendingStore[]; onOpen: (vendorId: string) => void };

export function PayableStores({ stores, onOpen }: Props) {
  const { t } = useTranslation();
  return (
    <RowGroup>
      {stores.map((store) => (
        <ListRow
          key={store.vendor_id}
          title={store.vendor_name}
          subtitle={<PendingFacts store={store} />}
          amount={formatMoney(store.payable_net, store.currency)}
          amountCaption={t('settlements:admin.payable')}
          onPress={() => onOpen(store.vendor_id)}
        />
      ))}
    </RowGroup>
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
