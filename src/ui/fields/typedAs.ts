import { typedClock } from '@/core/format/dates';
import { shownAmount, typedAmount } from '@/core/format/typedMoney';

/** What stays of a text typed into a field of this kind. */
export function typedAs(kind: string, text: string) {
  // The first comma may be a point that the field shows so; beside it a second one is the user's, and no amount any more.
  if (kind === 'decimal') return typedAmount(text.replace(',', '.'));
  return kind === 'clock' ? typedClock(text) : text;
}

/** How a field of this kind shows what it holds. */
export const shownAs = (kind: string, value: string) => (kind === 'decimal' ? shownAmount(value) : value);
