import type { AdminOrderRow } from '@/api/types/adminOrderRow';
import type { StoreCancellation } from '@/api/types/storeCancellation';
import { formatDateTime, formatTime } from '@/core/format/dates';
import { useNumberingPlans } from '@/core/format/loadNumberingPlans';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { formatList, joined } from '@/core/format/wording';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { windowCaption } from '@/features/delivery/rules/deliveryTimes';
import { awaitsInvoice, cancelledProducts } from '@/features/orders/rules/orderCaptions';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { staffOrderBadge } from '@/ui/model/badges';

type Props<Row> = { row: Row; onOpen: (orderId: string) => void; last?: boolean };

export function OrderRow({ row, onOpen, last }: Props<AdminOrderRow>) {
  const { t } = useTranslation();
  return (
    <ListRow
      last={last}
      title={t('orders:number', { number: row.number })}
      subtitle={
        <>
          <Caption>{joined(row.customer_name ?? t('closedAccount'), windowCaption(t, row))}</Caption>
          <Caption line>{joined(formatTime(row.placed_at), formatList(row.vendor_names))}</Caption>
          <HStack className="flex-wrap gap-xs pt-xs">
            <StatusBadge wrap {...staffOrderBadge(t, row.status)} />
            {awaitsInvoice(row) && <StatusBadge tone="warning" label={t('admin:orders.invoice.uninvoiced')} />}
          </HStack>
        </>
      }
      amount={formatMoney(row.total, row.currency)}
      amountCaption={t('orders:units', { count: row.item_count })}
      onPress={() => onOpen(row.order_id)}
    />
  );
}

export function CancellationRow({ row, onOpen, last }: Props<StoreCancellation>) {
  const { t } = useTranslation();
  const plans = useNumberingPlans();
  return (
    <ListRow
      last={last}
      title={t('orders:number', { number: row.number })}
      subtitle={
        <VStack className="items-start gap-xs pt-xs">
          <StatusBadge tone="danger" label={row.vendor_name} />
          <Caption>{plans?.formatPhoneInternational(row.vendor_phone) ?? row.vendor_phone}</Caption>
          <Text size="caption">{t('admin:orders.cancelledFor', { reason: row.reason })}</Text>
          <Caption>{row.note}</Caption>
          <Caption>{cancelledProducts(t, row.items)}</Caption>
          <Caption>{joined(row.customer_name ?? t('closedAccount'), formatDateTime(row.cancelled_at))}</Caption>
        </VStack>
      }
      amount={formatMoney(row.products_total, row.currency)}
      onPress={() => onOpen(row.order_id)}
    />
  );
}
