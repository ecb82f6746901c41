import type { CartLine, CartMergeReport } from '@/api/cartGateway';
import type { Translate } from '@/core/format/translation';
import type { TextKey } from '@/texts/es';

/** How the cart differs from what the customer expected after signing in, or after buying an order again. */
export type CartMerge = Pick<CartMergeReport, 'dropped' | 'trimmed'> & {
  cause: 'signIn' | 'buyAgain';
  /** Lines that the account's cart held already, with more units than the guest's cart or not in it at all. */
  along: CartLine[];
};

/** Null when the cart is as expected; `guestLines` are what a guest had in it. */
export function mergeToTell(report: CartMergeReport, cause: CartMerge['cause'], guestLines: CartLine[] = []) {
  const { dropped, trimmed } = report;
  const guestUnits = new Map(guestLines.map(({ variantId, quantity }) => [variantId, quantity]));
  const along = guestLines.length
    ? report.lines.filter(({ variantId, quantity }) => quantity > (guestUnits.get(variantId) ?? 0))
    : [];
  const merge: CartMerge = { cause, dropped, trimmed, along };
  return [dropped, trimmed, along].some(({ length }) => length) ? merge : null;
}

export const mergedTitle = (t: Translate, { cause }: Pick<CartMerge, 'cause'>) =>
  t(cause === 'buyAgain' ? 'cart:merged.buyAgainTitle' : 'cart:merged.title');

type Notice = { key: TextKey; values?: Record<string, string | number> };

/** One for each line that was dropped or trimmed, and one for all lines that the account's cart held already. */
export const mergeNotices = ({ dropped, trimmed, along }: Omit<CartMerge, 'cause'>): Notice[] => [
  ...dropped.map(({ productName: name, reason }): Notice => {
    if (!name) return { key: 'cart:merged.goneUnnamed' };
    return { key: reason === 'gone' ? 'cart:merged.gone' : 'cart:merged.outOfStock', values: { name } };
  }),
  ...trimmed.map(({ productName: name, kept, asked }): Notice => {
    return { key: 'cart:merged.trimmed', values: { name, kept, asked } };
  }),
  ...(along.length ? [{ key: 'cart:merged.along', values: { products: namesOf(along) } } as const] : []),
];

const namesOf = (lines: CartLine[]) =>
  lines.map(({ quantity, productName }) => `${quantity}× ${productName}`).join(', ');
