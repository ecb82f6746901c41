import { needsAPhone, needsAProvenPhone } from '@/api/phoneRefusals';
import { apiRefusedField, apiRefusedType, apiStatus } from '@/core/server/failure';
import type { CheckoutMethod } from '@/features/checkout/rules/checkoutChoices';
import { BILLING_FIELD } from '@/features/invoicing/rules/billing';
import type { TextKey } from '@/texts/es';

/** The total is so high that the invoice needs the buyer's name. */
const unnamedRefusal = (failure: unknown) =>
  apiRefusedType(failure, 'billing_unnamed') ? 'checkout:failed.billingMissing' : null;

export function checkoutFailureKey(failure: unknown) {
  const unnamed = unnamedRefusal(failure);
  if (unnamed) return unnamed;
  if (apiRefusedField(failure, BILLING_FIELD)) return 'checkout:failed.billing';
  if (needsAPhone(failure)) return 'checkout:failed.phone';
  if (needsAProvenPhone(failure)) return 'checkout:failed.phoneUnproven';
  switch (apiStatus(failure)) {
    case 404:
      return 'checkout:failed.gone';
    case 409:
      return 'checkout:failed.unavailable';
    case 422:
      return 'checkout:failed.window';
    default:
      return 'checkout:failed.retry';
  }
}

/** The payment provider's page couldn't be opened. */
export const cardFailureKey = (method: CheckoutMethod, failure: unknown) =>
  method === 'card' && [502, 503].includes(apiStatus(failure) ?? 0) ? 'checkout:failed.card' : null;

/** `status` may come from the address, where anybody can write anything. */
export function cardOutcomeKey(status: string | null | undefined) {
  const outcome = (['declined', 'reversed', 'pending'] as const).find((one) => one === status);
  return outcome ? (`checkout:card.${outcome}` as const) : null;
}

/** Whether the cause may be that the checkout showed old data. */
export const mayBeOutOfDate = (failure: unknown) => [404, 409, 422].includes(apiStatus(failure) ?? 0);

export type SectionName = 'delivery' | 'timing' | 'billing';

/** The section of the checkout in which a failure can be mended. */
export const FAILED_SECTION: Partial<Record<TextKey, SectionName>> = {
  'checkout:failed.address': 'delivery',
  'checkout:failed.gone': 'delivery',
  'checkout:failed.outside': 'delivery',
  'checkout:failed.terms': 'delivery',
  'checkout:failed.phone': 'delivery',
  'checkout:failed.phoneUnproven': 'delivery',
  'checkout:failed.window': 'timing',
  'checkout:split.title': 'timing',
  'checkout:failed.billingMissing': 'billing',
  'checkout:failed.billing': 'billing',
};
