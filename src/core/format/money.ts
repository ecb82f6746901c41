import { numberFormat } from '@/core/format/locale';
import { formatPercent } from '@/core/format/numbers';
import { translate, type Translate } from '@/core/format/translation';

/** A number, or a decimal text as the backend sends it. */
type Amount = string | number;

export type PriceParts = {
  /** The symbol, and the sign if there is one. */
  lead: string;
  whole: string;
  cents: string;
  trail: string;
};

/** Without a currency, only the number. */
export function formatMoney(amount: Amount, currency: string | null | undefined, decimals = 2) {
  const digits = { minimumFractionDigits: decimals, maximumFractionDigits: decimals };
  const named = currency && /^[a-z]{3}$/i.test(currency);
  return numberFormat(
    named ? { style: 'currency', currency, currencyDisplay: 'narrowSymbol', ...digits } : digits,
  ).format(Number(amount));
}

export const formatDeduction = (amount: Amount, currency: string | null | undefined) =>
  translate('money.minus', { amount: formatMoney(amount, currency) });

/** Splits a price for tags that show the cents smaller. If that fails, all of it is in `whole`. */
export function moneyParts(amount: Amount, currency: string | null | undefined): PriceParts {
  const text = formatMoney(amount, currency);
  const [, lead = '', whole = text, cents = '', trail = ''] = /^(\D*)(\d.*)\D(\d\d)(\D*)$/.exec(text) ?? [];
  return { lead, whole, cents, trail: trail.trim() };
}

export function currencySymbol(currency: string | null | undefined) {
  const { lead, trail } = moneyParts(0, currency);
  return lead.trim() || trail || (currency ?? '');
}

/** Add and compare money in cents, so that nothing is lost by rounding. */
export const toCents = (amount: Amount) => Math.round(Number(amount) * 100);

export const fromCents = (cents: number) => (cents / 100).toFixed(2);

export const lineAmount = (price: string, quantity: number) => fromCents(toCents(price) * quantity);

/** An offer's discount in whole per cent, or null if there is none. */
export function savedPercent(price: string, compareAt?: string | null) {
  const cut = cutOf(price, compareAt);
  return cut && Math.round((cut.saved * 100) / cut.was);
}

export function savedAmount(price: string, compareAt?: string | null) {
  const cut = cutOf(price, compareAt);
  return cut && fromCents(cut.saved);
}

/** A cart line's price before its offer, and the savings; null without an offer. */
export function lineOffer(line: { price: string; compareAt?: string | null; quantity: number }) {
  const cut = cutOf(line.price, line.compareAt);
  return (
    cut && {
      was: fromCents(cut.was * line.quantity),
      saved: fromCents(cut.saved * line.quantity),
      percent: Math.round((cut.saved * 100) / cut.was),
    }
  );
}

export const cutLabel = (t: Translate, percent: number) => t('product:saved', { percent: formatPercent(percent, 0) });

function cutOf(price: string, compareAt?: string | null) {
  const was = toCents(compareAt ?? '');
  const saved = was - toCents(price);
  return saved > 0 ? { was, saved } : null;
}
