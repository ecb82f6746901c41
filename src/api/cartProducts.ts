import { useQueries } from '@tanstack/react-query';

import type { CartLine } from '@/api/cartGateway';
import { getGetProductQueryOptions } from '@/api/catalogue/catalogue';
import { asVariantLine } from '@/api/products';

/** What their products tell by now about the lines that a guest's device keeps. */
export function useCartProducts(lines: CartLine[]) {
  const slugs = [...new Set(lines.map(({ productSlug }) => productSlug))];
  const reads = useQueries({ queries: slugs.map((slug) => getGetProductQueryOptions(slug)) });
  const products = new Map(slugs.map((slug, at) => [slug, reads[at]?.data]));
  const known = [...products.values()];

  return {
    /** Whether one of their stores is closed now; null as long as that isn't known. */
    doorShut: known.some((product) => product?.vendor.open_now === false) || (known.every(Boolean) ? false : null),
    /** With today's price, offer and stock; a withdrawn variant has none left, and an unread product changes nothing. */
    renewed: (line: CartLine): CartLine => {
      const product = products.get(line.productSlug);
      const variant = product?.variants.find(({ id }) => id === line.variantId);
      if (!product) return line;
      return { ...line, ...(variant ? asVariantLine(product, variant) : { stock: 0 }) };
    },
  };
}
