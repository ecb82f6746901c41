import type { Order } from '@/api/types/order';
import { formatDay } from '@/core/format/dates';
import { formatDeduction, formatMoney } from '@/core/format/money';
import { type Translate, useTranslation } from '@/core/format/translation';
import { billingHolder } from '@/features/invoicing/rules/billing';
import { awaitsInvoice } from '@/features/orders/rules/orderCaptions';
import { SummaryBilling } from '@/ui/summary/SummaryBilling';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryLine } from '@/ui/summary/SummaryLine';

/** An order's total, refunds and invoice. */
export function OrderSums({ order }: { order: Order }) {
  const { t } = useTranslation();
  const money = (amount: string) => formatMoney(amount, order.currency);
  const shipsFree = Number(order.shipping) === 0;
  const invoice = invoiceStatus(t, order);
  return (
    <SummaryCard title={t('cart:summary')}>
      <SummaryLine label={t('cart:productsCount', { count: unitsOf(order) })} value={money(order.products_total)} />
      {Number(order.discount) > 0 && (
        <SummaryLine
          tone="success"
          label={t('orders:discount')}
          value={formatDeduction(order.discount, order.currency)}
        />
      )}
      <SummaryLine
        label={t('cart:shipping')}
        tone={shipsFree ? 'success' : 'default'}
        value={shipsFree ? t('cart:shippingFree') : money(order.shipping)}
      />
      <SummaryLine total label={t('cart:total')} value={money(order.total)} />
      {order.payment?.refunds.map(({ payment_refund_id, amount, settled_at }) => (
        <SummaryLine
          key={payment_refund_id}
          tone={settled_at ? 'success' : 'warning'}
          label={settled_at ? t('orders:refundOn', { date: formatDay(settled_at) }) : t('orders:refundPending')}
          value={money(amount)}
        />
      ))}
      {invoice !== null && <SummaryBilling status={invoice} {...billingHolder(t, order.billing)} />}
    </SummaryCard>
  );
}

/** As in `products_total`, cancelled parts count only if the whole order is cancelled. */
const unitsOf = ({ status, suborders }: Order) =>
  suborders
    .filter((part) => part.status !== 'cancelled' || status === 'cancelled')
    .flatMap(({ items }) => items)
    .reduce((units, { quantity }) => units + quantity, 0);

function invoiceStatus(t: Translate, order: Order) {
  if (order.invoice_number) return t('orders:invoice.number', { number: order.invoice_number });
  if (order.status === 'cancelled') return null;
  return t(awaitsInvoice(order) ? 'orders:voucher.processing' : 'orders:payment.status.pending');
}
