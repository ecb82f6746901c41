import { useState } from 'react';

import type { VendorCatalogMatch } from '@/api/types/vendorCatalogMatch';
import { useStoreSelector } from '@/core/storage/createStore';
import { useVariantRows } from '@/features/vendor/catalogue/model/useVariantRows';

export type CataloguePick = ReturnType<typeof useCataloguePick>;

/** The existing product that a new one is copied from, and the prices typed for its variants. */
export function useCataloguePick() {
  const [match, setMatch] = useState<VendorCatalogMatch | null>(null);
  const rows = useVariantRows();
  const priced = () => match?.variants.filter(({ name }) => rows.priced(name)) ?? [];
  const keys = () => priced().map(({ name }) => name);

  const choose = (next: VendorCatalogMatch | null) => {
    setMatch(next);
    rows.reset();
  };

  return {
    match,
    rows,
    makesVariants: useStoreSelector(rows, () => priced().length > 0),
    refused: useStoreSelector(rows, () => keys().some(rows.refused)),
    readable: () => rows.readable(keys()),
    choose,
    drop: () => choose(null),
    payload: () =>
      priced().map(({ name, swatch }) => ({ name, swatch, price: rows.rowOf(name).price, stock: rows.units(name) })),
  };
}
