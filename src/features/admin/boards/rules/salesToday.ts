import type { PaidWithTotal } from '@/api/types/paidWithTotal';
import type { PaymentMethod } from '@/api/types/paymentMethod';
import type { Translate } from '@/core/format/translation';

/** At least 1, so that a chart of zeros has a scale. */
export const chartTop = (values: number[]) => Math.max(1, ...values);

/** Each row's share of the total, in per cent. */
export function paidShares(rows: Pick<PaidWithTotal, 'amount'>[]) {
  const total = rows.reduce((sum, { amount }) => sum + Number(amount), 0);
  return rows.map(({ amount }) => (total > 0 ? (Number(amount) / total) * 100 : 0));
}

export const paidWithLabel = (t: Translate, method: PaymentMethod | null | undefined) =>
  t(method ? `admin:salesToday.method.${method}` : 'admin:salesToday.stores.noPayment');
