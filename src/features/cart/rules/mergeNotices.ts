import type { CartMergeReport } from '@/api/cartGateway';
import type { Translate } from '@/core/translation';

/** What of a merge the customer is told, and what it was for. */
export type CartMerge = CartMergeReport & { cause: 'signIn' | 'buyAgain' };

export const fellShort = ({ dropped, trimmed }: CartMergeReport) => dropped.length + trimmed.length > 0;

export const mergedTitle = (t: Translate, { cause }: Pick<CartMerge, 'cause'>) =>
  t(cause === 'buyAgain' ? 'cart:merged.buyAgainTitle' : 'cart:merged.title');

/** One for each line that was left out or shortened. */
export const mergeNotices = ({ dropped, trimmed }: Pick<CartMergeReport, 'dropped' | 'trimmed'>) => [
  ...dropped.map(({ productName: name, reason }) => {
    if (!name) return { key: 'cart:merged.goneUnnamed', values: {} } as const;
    return { key: reason === 'gone' ? 'cart:merged.gone' : 'cart:merged.outOfStock', values: { name } } as const;
  }),
  ...trimmed.map(
    ({ productName: name, kept, asked }) => ({ key: 'cart:merged.trimmed', values: { name, kept, asked } }) as const,
  ),
];
