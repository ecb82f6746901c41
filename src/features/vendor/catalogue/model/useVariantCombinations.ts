import { useState } from 'react';

import type { VendorAttribute } from '@/api/types/vendorAttribute';
import { typedAmount } from '@/core/money';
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
  const [samePrice, setSamePrice] = useState('');
  const { rowOf, priced, priceOf, units, setPrice, setStock, priceAll, reset } = useVariantRows();
  const { combos, fresh, count, tooMany } = useCombined(attributes, picks, held);

  return {
    combos,
    /** Of those that the product lacks, shown or not. */
    count,
    tooMany,
    ready: count > 0 && !tooMany && fresh.every(({ key }) => priced(key)),
    exists: (combination: VariantCombination) => alreadyHeld(combination, held),
    /** Whether all that the product lacks now are among these. */
    allIn: (variants: readonly HeldVariant[]) => fresh.every((one) => alreadyHeld(one, variants)),
    isPicked: (attributeId: string, valueId: string) => picks[attributeId]?.includes(valueId) ?? false,
    toggle: (attributeId: string, valueId: string) => setPicks((now) => toggled(now, attributeId, valueId)),
    pick: (attributeId: string, valueId: string) =>
      setPicks((now) => ({ ...now, [attributeId]: [...(now[attributeId] ?? []), valueId] })),
    rowOf,
    setPrice,
    setStock,
    samePrice,
    setSamePrice: (text: string) => setSamePrice(typedAmount(text)),
    applySamePrice: () =>
      priceAll(
        fresh.map(({ key }) => key),
        samePrice,
      ),
    payload: () => fresh.map(({ key, valueIds }) => ({ value_ids: valueIds, price: priceOf(key), stock: units(key) })),
    reset: () => {
      setPicks({});
      setSamePrice('');
      reset();
    },
  };
}

/** Apart from the drafts, so that typing a price builds nothing anew. */
function useCombined(attributes: readonly VendorAttribute[], picks: AttributePicks, held: readonly HeldVariant[]) {
  'use memo';
  const count = freshCount(attributes, picks, held);
  const tooMany = count > MAX_COMBINATIONS;
  const combos = combinationsOf(attributes, picks, tooMany ? MOST_SHOWN : Infinity);
  return { combos, fresh: combos.filter((one) => !alreadyHeld(one, held)), count, tooMany };
}
