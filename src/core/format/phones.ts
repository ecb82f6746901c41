import { DIAL_SCHEME } from '@/core/config';
import { loadNumberingPlans } from '@/core/format/loadNumberingPlans';

export const cleanPhoneInput = (typed: string) => typed.replace(/\D/g, '');

/** The `tel:` link of a stored number. */
export async function dialUrl(stored: string) {
  const plans = await loadNumberingPlans().catch(() => null);
  return DIAL_SCHEME + (plans?.dialable(stored) ?? stored);
}
