import type { ProductSummary } from '@/api/types/productSummary';

/** What the shopping assistant knows about a product. */
export type HelperFacts = ReturnType<typeof factsOf>;

/** What a screen is about, for the assistant's remarks. */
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
