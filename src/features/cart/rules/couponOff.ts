import type { Coupon } from '@/api/types/coupon';
import { toCents } from '@/core/format/money';

/** The discount of a coupon, in units of the currency; null below its minimum purchase. */
export function couponOff(
  { type, value, min_purchase }: Pick<Coupon, 'type' | 'value' | 'min_purchase'>,
  productsTotal: number,
) {
  const total = toCents(productsTotal);
  if (total < toCents(min_purchase)) return null;
  const off = type === 'percentage' ? divided(total * toCents(value), 10_000) : toCents(value);
  return Math.min(off, total) / 100;
}

/** Rounds half to even, as the backend does. */
function divided(amount: number, by: number) {
  const floor = Math.floor(amount / by);
  const rest = 2 * (amount - floor * by);
  return rest > by || (rest === by && floor % 2 === 1) ? floor + 1 : floor;
}
