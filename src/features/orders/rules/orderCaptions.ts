import type { AdminOrderRow } from '@/api/types/adminOrderRow';
import type { CancelledLine } from '@/api/types/cancelledLine';
import type { FailedAttempt } from '@/api/types/failedAttempt';
import type { OrderLine } from '@/api/types/orderLine';
import type { OrderPayment } from '@/api/types/orderPayment';
import { formatDateTime } from '@/core/format/dates';
import type { Translate } from '@/core/format/translation';
import { formatList, joined } from '@/core/format/wording';

export const lineCaption = (t: Translate, { variant_name, quantity }: Pick<OrderLine, 'variant_name' | 'quantity'>) =>
  joined(variant_name, t('orders:units', { count: quantity }));

export const paymentCaption = (t: Translate, { method, status }: Pick<OrderPayment, 'method' | 'status'>) =>
  joined(t(`checkout:method.${method}`), t(`orders:payment.status.${status}`));

/** The products that a store has cancelled, as one text. */
export const cancelledProducts = (t: Translate, items: CancelledLine[]) =>
  formatList(
    items.map(({ quantity, product_name, variant_name }) =>
      t('admin:orders.storeCancels.line', { count: quantity, product: joined(product_name, variant_name) }),
    ),
  );

export const awaitsInvoice = ({ status, invoice_number }: Pick<AdminOrderRow, 'status' | 'invoice_number'>) =>
  status === 'delivered' && !invoice_number;

/** Until when the customer can decide about a failed delivery. */
export const decidesBy = ({ decide_by }: Pick<FailedAttempt, 'decide_by'>) => formatDateTime(decide_by);

/** Whether there is a refund if the customer gives the order up. */
export const givesMoneyBack = ({ refund }: Pick<FailedAttempt, 'refund'>) => Number(refund) > 0;
