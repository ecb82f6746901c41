import Undo2 from 'lucide-react-native/icons/undo-2';

import type { PendingSettlement } from '@/api/types/pendingSettlement';
import type { PendingSlice } from '@/api/types/pendingSlice';
import { formatDate } from '@/core/format/dates';
import { formatMoney } from '@/core/format/money';
import { type Translate, useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import type { InstantWindow } from '@/core/listFilters';
import { groupRows } from '@/design/rows/groupRows';
import { ListRow } from '@/design/rows/ListRow';
import { stackRows } from '@/design/rows/stackRows';
import { insidePeriod } from '@/features/admin/money/rules/periodClosing';
import { refundRows } from '@/features/vendor/money/parts/refundRows';
import { RowFacts } from '@/ui/lists/RowFacts';
import { holdBadge, type ToneBadge } from '@/ui/model/badges';

/** List rows: a store's unpaid orders, with a badge if the period includes them, and the refunds to deduct. */
export function waitingRows(t: Translate, waiting: PendingSettlement | undefined, window: InstantWindow | null) {
  const { suborders = [], refunds = [], currency = '' } = waiting ?? {};
  return stackRows(
    groupRows(suborders, keyOf, (line, last) => (
      <WaitingLine line={line} last={last} currency={currency} window={window} />
    )),
    refundRows(refunds, currency, { icon: Undo2, title: t('settlements:admin.refundsWaiting') }),
  );
}

const keyOf = ({ suborder_id }: PendingSlice) => suborder_id;

type LineProps = { line: PendingSlice; last: boolean; currency: string; window: InstantWindow | null };

function WaitingLine({ line, last, currency, window }: LineProps) {
  const { t } = useTranslation();
  return (
    <ListRow
      last={last}
      title={t('orders:number', { number: line.order_number })}
      subtitle={<RowFacts lines={linesOf(t, line)} badges={[lineBadge(t, line, window)]} />}
      amount={formatMoney(line.net_vendor, currency)}
    />
  );
}

const linesOf = (t: Translate, { customer_name, delivered_at, invoice_number }: PendingSlice) => [
  joined(customer_name ?? t('closedAccount'), delivered_at && formatDate(delivered_at)),
  invoice_number ?? '',
];

function lineBadge(t: Translate, line: PendingSlice, window: InstantWindow | null): ToneBadge {
  if (line.hold) return holdBadge(t, line.hold);
  return insidePeriod(line, window)
    ? { tone: 'success', label: t('settlements:admin.close.inside') }
    : { tone: 'neutral', label: t('settlements:admin.close.outside') };
}
