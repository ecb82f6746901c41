import { useQueries } from '@tanstack/react-query';

import type { CartLine } from '@/api/cartGateway';
import { getGetProductQueryOptions } from '@/api/catalogue/catalogue';
import { asVariantLine } from '@/api/products';

/** Reads the products of a guest's cart, which is stored on the device and may be out of date. */
export function useCartProducts(lines: CartLine[]) {
  const slugs = [...new Set(lines.map(({ productSlug }) => productSlug))];
  const reads = useQueries({ queries: slugs.map((slug) => getGetProductQueryOptions(slug)) });
  const products = new Map(slugs.map((slug, at) => [slug, reads[at]?.data]));
  const known = [...products.values()];

  return {
    /** Whether one of the cart's stores is closed now; null until the products are read. */
    doorShut: known.some((product) => product?.vendor.open_now === false) || (known.every(Boolean) ? false : null),
    /** The line with today's price, offer and stock. A variant that is no longer sold has a stock of 0. */
    renewed: (line: CartLine): CartLine => {
      const product = products.get(line.productSlug);
      const variant = product?.variants.find(({ id }) => id === line.variantId);
      if (!product) return line;
      return { ...line, ...(variant ? asVariantLine(product, variant) : { stock: 0 }) };
    },
  };
}
