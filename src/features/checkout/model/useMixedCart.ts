import { useState } from 'react';

import type { CartLine } from '@/api/cartGateway';
import type { CheckoutTiming } from '@/features/checkout/rules/checkoutChoices';

type MixedCart = ReturnType<typeof useMixedCart>;

/** A cart of which some stores are open and others aren't: wait for all, or take what can be had now. */
export function useMixedCart(lines: CartLine[], closed: CartLine[] | null) {
  const [split, choose] = useState<'wait' | 'take' | null>(null);
  const waiting = closed ?? [];
  const mixed = waiting.length > 0 && waiting.length < lines.length;
  const waits = new Set(waiting.map(({ variantId }) => variantId));
  return {
    waiting,
    mixed,
    split,
    choose,
    /** The lines to take now; null means all of them. */
    carrying: mixed && split === 'take' ? lines.filter(({ variantId }) => !waits.has(variantId)) : null,
  };
}

type Choice = Pick<MixedCart, 'mixed' | 'split'>;

export const splitAsked = (timing: CheckoutTiming, { mixed, split }: Choice) =>
  timing === 'now' && mixed && split === null;

export const splitChosen = (timing: CheckoutTiming, { mixed, split }: Choice) =>
  timing === 'now' && mixed && split !== null;
