import { useState } from 'react';

import type { VendorCatalogMatch } from '@/api/types/vendorCatalogMatch';
import { listVendorCatalogMatchesQueryParams } from '@/api/vendor-catalog/vendor-catalog.zod';
import { useVariantRows } from '@/features/vendor/catalogue/model/useVariantRows';

export type CatalogPick = ReturnType<typeof useCatalogPick>;

/** The product of other stores that a new one starts from, and the prices typed for its variants. */
export function useCatalogPick() {
  const [search, setSearch] = useState('');
  const [match, setMatch] = useState<VendorCatalogMatch | null>(null);
  const { rowOf, priced, priceOf, units, setPrice, setStock, reset } = useVariantRows();
  const query = search.trim();
  const chosen = match?.variants.filter(({ name }) => priced(name)) ?? [];

  const choose = (next: VendorCatalogMatch | null) => {
    setMatch(next);
    reset();
  };

  return {
    search,
    setSearch,
    query,
    searching: !match && listVendorCatalogMatchesQueryParams.safeParse({ search: query }).success,
    match,
    chosen,
    rowOf,
    setPrice,
    setStock,
    choose,
    drop: () => choose(null),
    payload: () => chosen.map(({ name, swatch }) => ({ name, swatch, price: priceOf(name), stock: units(name) })),
    reset: () => {
      setSearch('');
      choose(null);
    },
  };
}
