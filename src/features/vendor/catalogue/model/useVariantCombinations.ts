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

/** The most rows that are drawn if there are too many combinations. */
const MOST_SHOWN = 100;

export type VariantCombinations = ReturnType<typeof useVariantCombinations>;

/** The combinations of the selected options, each with its typed price and units. */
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
    /** How many the product doesn't have yet, including those that aren't drawn. */
    count,
    tooMany,
    ready: count > 0 && !tooMany && priced,
    exists: (combination: VariantCombination) => alreadyHeld(combination, held),
    /** Whether these variants include all new combinations. */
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
