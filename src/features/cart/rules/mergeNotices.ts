import type { CartMergeReport } from '@/api/cartGateway';
import type { Translate } from '@/core/translation';
import type { TextKey } from '@/texts/es';

/** What of a merge the customer is told, and what it was for. */
export type CartMerge = CartMergeReport & { cause: 'signIn' | 'buyAgain' };

export const fellShort = ({ dropped, trimmed }: CartMergeReport) => dropped.length + trimmed.length > 0;

export const mergedTitle = (t: Translate, { cause }: Pick<CartMerge, 'cause'>) =>
  t(cause === 'buyAgain' ? 'cart:merged.buyAgainTitle' : 'cart:merged.title');

type Notice = { key: TextKey; values?: Record<string, string | number> };

/** One for each line that was left out or shortened. */
export const mergeNotices = ({ dropped, trimmed }: Pick<CartMergeReport, 'dropped' | 'trimmed'>): Notice[] => [
  ...dropped.map(({ productName: name, reason }): Notice => {
    if (!name) return { key: 'cart:merged.goneUnnamed' };
    return { key: reason === 'gone' ? 'cart:merged.gone' : 'cart:merged.outOfStock', values: { name } };
  }),
  ...trimmed.map(({ productName: name, kept, asked }): Notice => {
    return { key: 'cart:merged.trimmed', values: { name, kept, asked } };
  }),
];
