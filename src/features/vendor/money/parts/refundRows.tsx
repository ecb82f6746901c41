import type { SettlementRefund } from '@/api/types/settlementRefund';
import { formatDate } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import type { IconType } from '@/design/feedback/ToneIcon';
import { groupRows } from '@/design/rows/groupRows';
import { ListRow } from '@/design/rows/ListRow';
import type { RowsModel } from '@/design/rows/RowList';
import { VStack } from '@/design/VStack';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { Money } from '@/ui/summary/Money';

type Heading = { title: string; icon?: IconType };

/** The refunds that come off a store's payment, for a list; the first stands under their heading. */
export function refundRows(
  refunds: readonly SettlementRefund[],
  currency: string,
  { title, icon }: Heading,
): RowsModel<SettlementRefund> {
  const rows = groupRows(
    refunds,
    ({ return_request_id }) => return_request_id,
    (refund, last) => <RefundRow refund={refund} last={last} currency={currency} />,
  );
  return {
    ...rows,
    render: (refund) =>
      refund === refunds[0] ? (
        <VStack className="gap-sm pt-lg">
          <PanelHeading icon={icon}>{title}</PanelHeading>
          {rows.render(refund)}
        </VStack>
      ) : (
        rows.render(refund)
      ),
  };
}

type RowProps = { refund: SettlementRefund; last: boolean; currency: string };

function RefundRow({ refund: { order_number, resolved_at, refund_amount }, last, currency }: RowProps) {
  const { t } = useTranslation();
  return (
    <ListRow
      last={last}
      title={t('orders:number', { number: order_number })}
      subtitle={resolved_at && formatDate(resolved_at)}
      trailing={<Money amount={refund_amount} currency={currency} tone="danger" sign="minus" />}
    />
  );
}
