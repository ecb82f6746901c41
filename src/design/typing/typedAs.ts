import { typedClock } from '@/core/dates';
import { typedAmount } from '@/core/money';

/** What stays of a text typed into a field of this kind. */
export function typedAs(kind: string, text: string) {
  if (kind === 'decimal') return typedAmount(text);
  return kind === 'clock' ? typedClock(text) : text;
}
