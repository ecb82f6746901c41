import Package from 'lucide-react-native/icons/package';
import Undo2 from 'lucide-react-native/icons/undo-2';

import type { PendingSettlement } from '@/api/types/pendingSettlement';
import type { PendingSlice } from '@/api/types/pendingSlice';
import { formatDate } from '@/core/dates';
import type { InstantWindow } from '@/core/lists';
import { formatMoney } from '@/core/money';
import { type Translate, useTranslation } from '@/core/translation';
import { joined } from '@/core/wording';
import { Caption } from '@/design/Caption';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { insidePeriod } from '@/features/admin/money/rules/periodClosing';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { RowFacts } from '@/ui/lists/RowFacts';
import { holdBadge, type ToneBadge } from '@/ui/model/badges';
import { Money } from '@/ui/summary/Money';

/** A store's unpaid orders, each marked by whether the period takes it, and the refunds to come off. */
export function WaitingLines({ waiting, window }: { waiting: PendingSettlement; window: InstantWindow | null }) {
  const { t } = useTranslation();
  const { suborders, refunds, currency } = waiting;
  return (
    <>
      <VStack className="gap-sm">
        <PanelHeading icon={Package}>{t('settlements:admin.waiting')}</PanelHeading>
        {suborders.length ? (
          <RowGroup>
            {suborders.map((line) => (
              <ListRow
                key={line.suborder_id}
                title={t('orders:number', { number: line.order_number })}
                subtitle={<RowFacts lines={linesOf(t, line)} badges={[lineBadge(t, line, window)]} />}
                amount={formatMoney(line.net_vendor, currency)}
              />
            ))}
          </RowGroup>
        ) : (
          <Caption>{t('settlements:admin.noneWaiting')}</Caption>
        )}
      </VStack>
      {refunds.length > 0 && (
        <VStack className="gap-sm">
          <PanelHeading icon={Undo2}>{t('settlements:admin.refundsWaiting')}</PanelHeading>
          <RowGroup>
            {refunds.map(({ return_request_id, order_number, resolved_at, refund_amount }) => (
              <ListRow
                key={return_request_id}
                title={t('orders:number', { number: order_number })}
                subtitle={resolved_at && formatDate(resolved_at)}
                trailing={<Money amount={refund_amount} currency={currency} tone="danger" sign="minus" />}
              />
            ))}
          </RowGroup>
        </VStack>
      )}
    </>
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
