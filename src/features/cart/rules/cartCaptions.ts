import { formatNumber } from '@/core/format/numbers';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';

const CHECKOUT_STEPS = ['cart', 'delivery', 'payment'] as const;

export type CheckoutStep = (typeof CHECKOUT_STEPS)[number];

/** With the reason for free shipping: coins, or the first order. */
export const shippingLabel = (t: Translate, free: boolean, coins = false) =>
  joined(t('cart:shipping'), free && t(coins ? 'cart:withCoins' : 'cart:firstOrder'));

export function checkoutSteps(t: Translate, at: CheckoutStep) {
  const present = CHECKOUT_STEPS.indexOf(at);
  return CHECKOUT_STEPS.map((key, index) => ({
    key,
    label: t(`cart:steps.${key}`),
    number: formatNumber(index + 1),
    state: index < present ? ('done' as const) : index === present ? ('current' as const) : ('next' as const),
  }));
}

/** A shop of a single store has only the security code: the others are about buying from several stores. */
export const cartAssurances = (t: Translate, singleStore: boolean) =>
  (['onePayment', 'pin', 'chat'] as const)
    .filter((kind) => kind === 'pin' || !singleStore)
    .map((kind) => ({ kind, text: t(`cart:assurance.${kind}`) }));
