import { z } from 'zod';

import { BILLING_KINDS } from '@/features/invoicing/rules/billing';

export const CHECKOUT_TIMINGS = ['now', 'scheduled'] as const;
export const CHECKOUT_MODES = ['delivery', 'pickup'] as const;
/** In the order in which they are offered. */
export const CHECKOUT_METHODS = ['card', 'on_delivery', 'link'] as const;

export type CheckoutMethod = (typeof CHECKOUT_METHODS)[number];

const choices = z.object({
  mode: z.enum(CHECKOUT_MODES),
  addressId: z.string().nullable(),
  timing: z.enum(CHECKOUT_TIMINGS),
  /** A delivery window on its day. */
  slot: z
    .string()
    .regex(/^\d{4}-\d\d-\d\d \w+$/)
    .nullable(),
  method: z.enum(CHECKOUT_METHODS),
  billing: z
    .object({ named: z.boolean(), kind: z.enum(BILLING_KINDS), number: z.string(), name: z.string() })
    .nullable(),
  /** For a cart with open and closed stores: wait for all, or take now what the open ones have. */
  split: z.enum(['wait', 'take']).nullable(),
});

/** The customer's own choices; for an empty one, the checkout proposes something. */
export type Choices = z.infer<typeof choices>;

export const isChoices = (kept: unknown): kept is Choices => choices.safeParse(kept).success;

export const NO_CHOICES: Choices = {
  mode: 'delivery',
  addressId: null,
  timing: 'now',
  slot: null,
  method: 'on_delivery',
  billing: null,
  split: null,
};

/** Labels of the button that places the order. */
export const CHECKOUT_ACTIONS = {
  on_delivery: { idle: 'checkout:place', busy: 'checkout:placing' },
  card: { idle: 'checkout:pay', busy: 'checkout:opening' },
  link: { idle: 'checkout:link.make', busy: 'checkout:link.making' },
} as const satisfies Record<CheckoutMethod, object>;
