import type { ProductSummary } from '@/api/types/productSummary';

const BEST_SELLERS_SHOWN = 5;
const BEST_SELLING = { sort: 'sold', direction: 'desc' } as const;
/** What to ask the product list for. */
export const BEST_SELLERS = { per_page: BEST_SELLERS_SHOWN, ...BEST_SELLING };

/** The categories of what sells best. */
export const trendingShelves = (products: Pick<ProductSummary, 'category_slug'>[]) =>
  new Set(products.map(({ category_slug }) => category_slug));
