import type { ProductSummary } from '@/api/types/productSummary';

const BEST_SELLERS_SHOWN = 5;
const BEST_SELLING = { sort: 'sold', direction: 'desc' } as const;
/** The query parameters for the best-selling products. */
export const BEST_SELLERS = { per_page: BEST_SELLERS_SHOWN, ...BEST_SELLING };

/** The categories of these products. */
export const trendingShelves = (products: Pick<ProductSummary, 'category_slug'>[]) =>
  new Set(products.map(({ category_slug }) => category_slug));
