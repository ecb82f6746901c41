import { moneyParts, type PriceParts } from '@/core/format/money';
import { common } from '@/texts/es/common';

const TAGS: Partial<Record<string, string>> = common.currencyTag;

/** A price in the pieces of a price tag, where a currency goes by its longer name if it has one. */
export function usePriceParts(amount: string | number, currency: string): PriceParts {
  const parts = moneyParts(amount, currency);
  return { ...parts, lead: parts.lead && (TAGS[currency] ?? parts.lead) };
}
