import { useQueries } from '@tanstack/react-query';

import type { CartLine } from '@/api/cartGateway';
import { getGetProductQueryOptions } from '@/api/catalog/catalog';
import { offerFor } from '@/api/products';

/** Whether a store of the cart is closed now; null as long as that isn't known. */
export function useCartDoorShut(lines: CartLine[]) {
  const products = [...useProducts(lines).values()];
  if (products.some((product) => product?.vendor.open_now === false)) return true;
  return products.every(Boolean) ? false : null;
}

/** The lines whose store is closed now; null as long as that isn't known of every line. */
export function useWaitingLines(lines: CartLine[]) {
  const products = useProducts(lines);
  if (![...products.values()].every(Boolean)) return null;
  return lines.filter(({ productSlug }) => products.get(productSlug)?.vendor.open_now === false);
}

/** Gives lines that were stored without offer or description what their product tells. */
export function useOfferedLines(lines: CartLine[]) {
  const products = useProducts(lines.filter(lacksFacts));
  return lines.map((line) => {
    const product = lacksFacts(line) && products.get(line.productSlug);
    if (!product) return line;
    const variant = product.variants.find(({ id }) => id === line.variantId);
    const { compareAt, offerEndsAt } = offerFor(product, variant);
    return {
      ...line,
      productDescription: line.productDescription ?? product.description ?? null,
      compareAt: line.compareAt ?? compareAt,
      offerEndsAt: line.offerEndsAt ?? offerEndsAt,
    };
  });
}

const lacksFacts = ({ compareAt, productDescription }: CartLine) =>
  compareAt === undefined || productDescription === undefined;

/** By slug, each asked for once; undefined until it is read. */
function useProducts(lines: CartLine[]) {
  const slugs = [...new Set(lines.map(({ productSlug }) => productSlug))];
  const reads = useQueries({ queries: slugs.map((slug) => getGetProductQueryOptions(slug)) });
  return new Map(slugs.map((slug, at) => [slug, reads[at]?.data]));
}
