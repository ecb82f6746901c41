import type { Address } from '@/api/types/address';
import type { Translate } from '@/core/format/translation';

export const addressName = ({ label, line }: Address) => label || line;

/** "Dirección 3" for the third address, or the next number that isn't taken. */
export function suggestedLabel(taken: (string | null)[], t: Translate) {
  for (let number = taken.length + 1; ; number++) {
    const label = t('addresses:form.suggestedLabel', { number });
    if (!taken.includes(label)) return label;
  }
}
