import { fromCents, toCents } from '@/core/format/money';

/** A decimal text of the configuration, absent until that is read. */
type Setting = string | null | undefined;

export function amountDue(productsTotal: number, discount: number, shippingFlat: Setting, waived: boolean) {
  const shipping = waived ? 0 : Number(shippingFlat ?? 0);
  return { shipping, total: (toCents(productsTotal) - toCents(discount) + toCents(shipping)) / 100 };
}

export const orderSavings = (discount: number, shippingFlat: Setting, waived: boolean) =>
  (toCents(discount) + (waived ? toCents(shippingFlat ?? 0) : 0)) / 100;

type CartCosts = {
  productsTotal: number;
  discount: number;
  shippingFlat: Setting;
  waived: boolean;
  /** Whether whoever signs up ships the first order for free. */
  guestPerk: boolean;
  signedOut: boolean;
  empty: boolean;
};

/** The cart's own summary: with `nudge`, a guest sees the shipping as an account would have it. */
export function cartAmounts({ productsTotal, discount, shippingFlat, waived, guestPerk, signedOut, empty }: CartCosts) {
  const nudge = guestPerk && signedOut && !empty;
  const free = waived || nudge;
  return {
    nudge,
    free,
    ...amountDue(productsTotal, discount, shippingFlat, free || empty),
    saved: orderSavings(discount, shippingFlat, free),
  };
}

/** How a total above what a courier takes in cash is paid at the door; null when it isn't above. */
export function cashAtTheDoor(total: string | number, cashLimit: Setting) {
  if (!cashLimit) return null;
  const rest = toCents(total) - toCents(cashLimit);
  return rest > 0 ? { cash: fromCents(toCents(cashLimit)), transfer: fromCents(rest) } : null;
}
