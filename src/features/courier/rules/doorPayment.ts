import { fromCents, toCents } from '@/core/format/money';
import { isUnreadable } from '@/core/format/typedMoney';
import { cashAtTheDoor } from '@/features/cart/rules/checkoutAmounts';

type Door = {
  dueCents: number;
  cash: string;
  /** The transfer that the courier saw arrive; a larger one has to be seen anew. */
  seenCents: number;
};

/** Begins with as much cash as the courier may take. */
export function startedDoor(due: string | null | undefined, cashLimit: string | undefined): Door {
  const dueCents = toCents(due ?? 0);
  const whole = fromCents(dueCents);
  return { dueCents, cash: cashAtTheDoor(whole, cashLimit)?.cash ?? whole, seenCents: 0 };
}

/** What isn't paid in cash comes by transfer. */
export function doorAmounts({ dueCents, cash, seenCents }: Door, cashLimit: string | undefined) {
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
    /** Null while the cash is no amount. */
    transfer: malformed ? null : transfer,
    transferCents,
    seen,
    overLimit,
    overDue,
    ready: !owes || (!malformed && !overLimit && !overDue && (transferCents === 0 || seen)),
    collected: owes ? { cash: fromCents(cashCents), transfer, transfer_seen: seen } : undefined,
  };
}
