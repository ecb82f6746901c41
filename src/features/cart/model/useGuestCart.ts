import { useEffect, useEffectEvent } from 'react';

import { useCartProducts } from '@/api/cartProducts';
import { same } from '@/core/same';
import { useShopper } from '@/core/session/SessionProvider';
import { useCart } from '@/features/cart/model/CartProvider';

/** Updates the prices of a guest's cart, and gives whether one of its stores is closed. */
export function useGuestCart() {
  const { lines, renewOnDevice } = useCart();
  const guestLines = useShopper() ? [] : lines;
  const { doorShut, renewed } = useCartProducts(guestLines);
  const outOfDate = guestLines.some((line) => !same(line, renewed(line)));
  const renew = useEffectEvent(() => renewOnDevice(renewed));

  useEffect(() => {
    if (outOfDate) renew();
  }, [outOfDate]);

  return { doorShut };
}
