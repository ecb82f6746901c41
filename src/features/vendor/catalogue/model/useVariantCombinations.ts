import { useState } from 'react';

import type { VendorAttribute } from '@/api/types/vendorAttribute';
import { useStoreSelector } from '@/core/storage/createStore';
import { useVariantRows } from '@/features/vendor/catalogue/model/useVariantRows';
import {
  alreadyHeld,
  type AttributePicks,
  combinationsOf,
  freshCount,
  type HeldVariant,
  MAX_COMBINATIONS,
  toggled,
  type VariantCombination,
} from '@/features/vendor/catalogue/rules/combinations';

/** Of too many combinations; drawing them all would stall a phone. */
const MOST_SHOWN = 100;

export type VariantCombinations = ReturnType<typeof useVariantCombinations>;

/** The variants that the ticked options make, each with the price and the units typed for it. */
export function useVariantCombinations(attributes: readonly VendorAttribute[], held: readonly HeldVariant[]) {
  const [picks, setPicks] = useState<AttributePicks>({});
  const rows = useVariantRows();
  const count = freshCount(attributes, picks, held);
  const tooMany = count > MAX_COMBINATIONS;
  const combos = combinationsOf(attributes, picks, tooMany ? MOST_SHOWN : Infinity);
  const fresh = combos.filter((one) => !alreadyHeld(one, held));
  const keys = fresh.map(({ key }) => key);
  const priced = useStoreSelector(rows, () => keys.every(rows.priced));

  return {
    combos,
    /** Of those that the product lacks, shown or not. */
    count,
    tooMany,
    ready: count > 0 && !tooMany && priced,
    exists: (combination: VariantCombination) => alreadyHeld(combination, held),
    /** Whether all that the product lacks now are among these. */
    allIn: (variants: readonly HeldVariant[]) => fresh.every((one) => alreadyHeld(one, variants)),
    isPicked: (attributeId: string, valueId: string) => picks[attributeId]?.includes(valueId) ?? false,
    toggle: (attributeId: string, valueId: string) => setPicks((now) => toggled(now, attributeId, valueId)),
    pick: (attributeId: string, valueId: string) =>
      setPicks((now) => ({ ...now, [attributeId]: [...(now[attributeId] ?? []), valueId] })),
    rows,
    refused: useStoreSelector(rows, () => keys.some(rows.refused)),
    readable: () => rows.readable(keys),
    priceAll: (price: string) => rows.priceAll(keys, price),
    payload: () =>
      fresh.map(({ key, valueIds }) => ({ value_ids: valueIds, price: rows.rowOf(key).price, stock: rows.units(key) })),
    reset: () => {
      setPicks({});
      rows.reset();
    },
  };
}
