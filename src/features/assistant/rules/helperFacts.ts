import type { ProductSummary } from '@/api/types/productSummary';

/** What the shopping helper knows of a product. */
export type HelperFacts = ReturnType<typeof factsOf>;

/** What a screen is about, so that the helper can say something to it. */
export type HelperSubject =
  | { kind: 'product'; facts: HelperFacts }
  /** `items` counts the units in the cart. */
  | { kind: 'checkout'; items: number };

export const factsOf = ({ id, name, rating, compare_at_from, stock_left, in_stock }: ProductSummary) => ({
  id,
  name,
  rating,
  onOffer: compare_at_from !== null,
  fewLeft: stock_left !== null,
  inStock: in_stock,
});
