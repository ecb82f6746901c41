import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { queriesUnder } from '@/core/server/queriesUnder';
import { applySignal } from '@/core/server/realtimeQueries';
import { useClockAt } from '@/design/live/useClockAt';
import { useCart } from '@/features/cart/model/CartProvider';
import { useCartStores } from '@/features/cart/model/useCartStores';

const guestCartQueries = queriesUnder('/api/products/');

/** Refetches the cart when an offer in it ends and when one of its stores opens. */
export function useCartRenewal() {
  const cache = useQueryClient();
  const { lines } = useCart();
  const stores = useCartStores().data ?? [];
  const instants = [...lines.map(({ offerEndsAt }) => offerEndsAt), ...stores.map(({ opens_at }) => opens_at)];
  const now = useClockAt(instants);
  // One refetch for each moment: if the device's clock is fast, the answer still has the offer.
  const passed = instants.filter((instant) => instant && Date.parse(instant) <= now).join(' ');

  useEffect(() => {
    if (!passed) return;
    applySignal(cache, { entity: 'cart', id: '' });
    void cache.invalidateQueries({ predicate: guestCartQueries }); // a guest's cart gets its prices from the products
  }, [passed, cache]);
}
