import { useState } from 'react';

import type { Product } from '@/api/types/product';
import { lineAmount } from '@/core/format/money';

export type VariantPurchase = ReturnType<typeof useVariantPurchase>;

/** The chosen variant and its quantity. `quantityOf` gives the units of a variant that the cart holds already. */
export function useVariantPurchase(product: Product | undefined, quantityOf: (variantId: string) => number) {
  const [picked, setPicked] = useState('');
  const [wanted, setWanted] = useState(1);

  const available = product?.variants.filter((variant) => variant.available) ?? [];
  // Cards show the price and the offer of the cheapest variant, so the product opens with the cheapest that is left.
  const [cheapest] = [...available].sort((one, other) => Number(one.price) - Number(other.price));
  const chosen = available.find(({ id }) => id === picked) ?? cheapest;
  const room = chosen ? Math.max(0, chosen.stock - quantityOf(chosen.id)) : 0;
  const fitting = (units: number) => Math.max(1, Math.min(units, room));
  const quantity = fitting(wanted);
  const left = room > 0 && typeof product?.stock_left === 'number' ? room - quantity : undefined;
  const setQuantity = (units: number) => setWanted(fitting(units));

  return {
    chosen,
    /** How many more units there are than the cart holds. */
    room,
    quantity,
    total: lineAmount(chosen?.price ?? '0', quantity),
    allTaken: room > 0 && quantity >= room,
    /** How many units would remain for others; only for a product that runs low. */
    left,
    pick: (variantId: string) => {
      setPicked(variantId);
      setWanted(1);
    },
    setQuantity,
    stepper: { value: quantity, onChange: setQuantity, min: 1, max: Math.max(1, room), left },
  };
}
