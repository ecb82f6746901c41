export const CHECKOUT_TIMINGS = ['now', 'scheduled'] as const;
export const CHECKOUT_MODES = ['delivery', 'pickup'] as const;
/** In the order in which they are offered. */
export const CHECKOUT_METHODS = ['card', 'on_delivery', 'link'] as const;

export type CheckoutTiming = (typeof CHECKOUT_TIMINGS)[number];
export type CheckoutMode = (typeof CHECKOUT_MODES)[number];
export type CheckoutMethod = (typeof CHECKOUT_METHODS)[number];

/** What the button that places the order says, by method. */
export const CHECKOUT_ACTIONS = {
  on_delivery: { idle: 'checkout:place', busy: 'checkout:placing' },
  card: { idle: 'checkout:pay', busy: 'checkout:opening' },
  link: { idle: 'checkout:link.make', busy: 'checkout:link.making' },
} as const satisfies Record<CheckoutMethod, object>;
