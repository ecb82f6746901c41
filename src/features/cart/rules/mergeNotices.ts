import type { CartLine, CartMergeReport } from '@/api/cartGateway';
import { formatMoney } from '@/core/format/money';
import type { Translate } from '@/core/format/translation';
import type { TextKey } from '@/texts/es';

/** What of a merge the customer is told, and what it was for. */
export type CartMerge = Pick<CartMergeReport, 'dropped' | 'trimmed'> & {
  cause: 'signIn' | 'buyAgain';
  /** What the account held already, of which a guest's cart had less or nothing. */
  along: CartLine[];
  /** What a guest has seen at another price. */
  repriced: CartLine[];
};

/** Null when all is as it was wanted. */
export function mergeToTell(report: CartMergeReport, cause: CartMerge['cause'], seen: CartLine[] = []) {
  const { dropped, trimmed } = report;
  const lines = seen.length ? report.lines : [];
  const before = (line: CartLine) => seen.find(({ variantId }) => variantId === line.variantId);
  const along = lines.filter((line) => line.quantity > (before(line)?.quantity ?? 0));
  const repriced = lines.filter((line) => Number(before(line)?.price ?? line.price) !== Number(line.price));
  const merge: CartMerge = { cause, dropped, trimmed, along, repriced };
  return [dropped, trimmed, along, repriced].some(({ length }) => length) ? merge : null;
}

export const mergedTitle = (t: Translate, { cause }: Pick<CartMerge, 'cause'>) =>
  t(cause === 'buyAgain' ? 'cart:merged.buyAgainTitle' : 'cart:merged.title');

type Notice = { key: TextKey; values?: Record<string, string | number> };

/** One for each line that was left out, shortened or repriced, and one for all that came along. */
export const mergeNotices = ({ dropped, trimmed, along, repriced }: Omit<CartMerge, 'cause'>): Notice[] => [
  ...dropped.map(({ productName: name, reason }): Notice => {
    if (!name) return { key: 'cart:merged.goneUnnamed' };
    return { key: reason === 'gone' ? 'cart:merged.gone' : 'cart:merged.outOfStock', values: { name } };
  }),
  ...trimmed.map(({ productName: name, kept, asked }): Notice => {
    return { key: 'cart:merged.trimmed', values: { name, kept, asked } };
  }),
  ...repriced.map(({ productName: name, price, currency }): Notice => {
    return { key: 'cart:merged.repriced', values: { name, price: formatMoney(price, currency) } };
  }),
  ...(along.length ? [{ key: 'cart:merged.along', values: { products: namesOf(along) } } as const] : []),
];

const namesOf = (lines: CartLine[]) =>
  lines.map(({ quantity, productName }) => `${quantity}× ${productName}`).join(', ');
