import { amountOf } from '@/core/format/typedMoney';

/** Whether a typed amount may be paid back; nothing is an amount where a coupon has paid for all that was bought. */
export function refundFits(typed: string, refundable: string) {
  if (!amountOf(typed)) return false;
  return Number(refundable) === 0 ? Number(typed) === 0 : Number(typed) > 0 && Number(typed) <= Number(refundable);
}
