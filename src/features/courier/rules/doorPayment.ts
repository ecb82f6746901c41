import { fromCents, toCents } from '@/core/format/money';
import { isUnreadable } from '@/core/format/typedMoney';
import { cashAtTheDoor } from '@/features/cart/rules/checkoutAmounts';

type TypedPayment = {
  dueCents: number;
  cash: string;
  /** The transfer that the courier saw arrive. If less cash makes the transfer larger, he has to confirm it again. */
  seenCents: number;
};

/** The cash field starts with the whole amount, or with the limit if that is lower. */
export function startedPayment(due: string | null | undefined, cashLimit: string | undefined): TypedPayment {
  const dueCents = toCents(due ?? 0);
  const whole = fromCents(dueCents);
  return { dueCents, cash: cashAtTheDoor(whole, cashLimit)?.cash ?? whole, seenCents: 0 };
}

/** The customer transfers what isn't paid in cash. */
export function paymentAmounts({ dueCents, cash, seenCents }: TypedPayment, cashLimit: string | undefined) {
  const cashCents = toCents(cash);
  const malformed = isUnreadable(cash);
  const transferCents = malformed ? 0 : Math.max(dueCents - cashCents, 0);
  const overLimit = !!cashLimit && cashCents > toCents(cashLimit);
  const overDue = cashCents > dueCents;
  const owes = dueCents > 0;
  const seen = transferCents > 0 && transferCents <= seenCents;
  const transfer = fromCents(transferCents);
  return {
    owes,
    due: fromCents(dueCents),
    /** Null while the typed cash isn't a valid amount. */
    transfer: malformed ? null : transfer,
    transferCents,
    seen,
    overLimit,
    overDue,
    ready: !owes || (!malformed && !overLimit && !overDue && (transferCents === 0 || seen)),
    collected: owes ? { cash: fromCents(cashCents), transfer, transfer_seen: seen } : undefined,
  };
}
