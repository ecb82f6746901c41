import { amountOf } from '@/core/format/typedMoney';

/** Whether a typed amount can be refunded. Zero is valid only if a coupon paid for everything. */
export function refundFits(typed: string, refundable: string) {
  if (!amountOf(typed)) return false;
  return Number(refundable) === 0 ? Number(typed) === 0 : Number(typed) > 0 && Number(typed) <= Number(refundable);
}
