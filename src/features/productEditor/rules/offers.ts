import { savedPercent } from '@/core/format/money';
import { priceOf } from '@/core/format/typedMoney';

export type PricedVariant = {
  id: string;
  name: string;
  price: string;
  compare_at_price: string | null;
  currency: string;
  discounted: boolean;
  strikes_on_cut: string | null;
};

/** One variant in a list of offers, with the product that it belongs to. */
export type OfferLine = { product: { id: string; name: string }; variant: PricedVariant };

/** One line for each variant. `live` keeps only the variants that are on offer. */
export const offerLines = (
  products: readonly { id: string; name: string; variants: PricedVariant[] }[],
  live: boolean,
) =>
  products.flatMap((product): OfferLine[] =>
    product.variants.filter(({ discounted }) => discounted || !live).map((variant) => ({ product, variant })),
  );

export const struckPrice = (variant: PricedVariant) => (variant.discounted ? variant.compare_at_price : null);

/** The discount in percent that customers would see at the typed price, or at the current one if none is typed. */
export const discountAt = (typed: string, { price }: PricedVariant, strike: string | null) =>
  typed && !priceOf(typed) ? null : savedPercent(typed || price, strike);
