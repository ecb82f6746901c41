import type { SettlementRefund } from '@/api/types/settlementRefund';
import { formatDate } from '@/core/dates';
import { useTranslation } from '@/core/translation';
import type { IconType } from '@/design/feedback/ToneIcon';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { Money } from '@/ui/summary/Money';

type Props = { title: string; icon?: IconType; refunds: readonly SettlementRefund[]; currency: string };

/** The refunds that come off a store's payment; nothing without any. */
export function SettlementRefunds({ title, icon, refunds, currency }: Props) {
  const { t } = useTranslation();
  if (!refunds.length) return null;
  return (
    <VStack className="gap-sm">
      <PanelHeading icon={icon}>{title}</PanelHeading>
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
  );
}
