import { useEffect, useEffectEvent } from 'react';

import { useCartProducts } from '@/api/cartProducts';
import { same } from '@/core/same';
import { useShopper } from '@/core/session/SessionProvider';
import { useCart } from '@/features/cart/model/CartProvider';

/** Keeps what a guest's device holds at today's prices, and tells whether one of its stores is closed. */
export function useGuestCart() {
  const { lines, renewOnDevice } = useCart();
  const kept = useShopper() ? [] : lines;
  const { doorShut, renewed } = useCartProducts(kept);
  const outOfDate = kept.some((line) => !same(line, renewed(line)));
  const renew = useEffectEvent(() => renewOnDevice(renewed));

  useEffect(() => {
    if (outOfDate) renew();
  }, [outOfDate]);

  return { doorShut };
}
