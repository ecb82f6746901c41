import { fromCents, toCents } from '@/core/format/money';

/** An amount of the configuration, such as "2.50"; absent until it is read. */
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
  /** Whether a new customer's first delivery is free. */
  guestPerk: boolean;
  signedOut: boolean;
  empty: boolean;
};

/** The amounts in the cart's summary. With `nudge`, a guest already sees the free delivery of a new account. */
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

/** Splits a total above the courier's cash limit: the rest is paid by transfer. Null if the total is within the limit. */
export function cashAtTheDoor(total: string | number, cashLimit: Setting) {
  if (!cashLimit) return null;
  const rest = toCents(total) - toCents(cashLimit);
  return rest > 0 ? { cash: fromCents(toCents(cashLimit)), transfer: fromCents(rest) } : null;
}
