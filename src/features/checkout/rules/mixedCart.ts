import type { CartLine } from '@/api/cartGateway';
import type { CartStore } from '@/api/types/cartStore';
import { waitingLines } from '@/features/cart/rules/closedStores';
import type { Choices, CheckoutTiming } from '@/features/checkout/rules/checkoutChoices';

type MixedCart = ReturnType<typeof mixedCart>;

/** A cart of which some stores are open and others aren't: wait for all, or take what can be had now. */
export function mixedCart(lines: CartLine[], stores: CartStore[] | undefined, split: Choices['split']) {
  const waiting = waitingLines(lines, stores);
  const mixed = waiting.length > 0 && waiting.length < lines.length;
  return {
    waiting,
    mixed,
    split,
    /** The lines to take now; null means all of them. */
    carrying: mixed && split === 'take' ? lines.filter((line) => !waiting.includes(line)) : null,
  };
}

type Choice = Pick<MixedCart, 'mixed' | 'split'>;

export const splitAsked = (timing: CheckoutTiming, { mixed, split }: Choice) =>
  timing === 'now' && mixed && split === null;

export const splitChosen = (timing: CheckoutTiming, { mixed, split }: Choice) =>
  timing === 'now' && mixed && split !== null;
