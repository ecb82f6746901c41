import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';

import type { CartLine } from '@/api/cartGateway';
import { listOrders, readOrder } from '@/api/orders/orders';
import { CART_KEY } from '@/core/realtimeReads';
import { useTranslation } from '@/core/translation';
import { useToast } from '@/ui/model/ToastHost';

/** In milliseconds: a page that is loaded again while its order is being made finds the cart empty so soon after. */
const JUST_NOW = 60_000;
/** In milliseconds: how far a phone's clock may be off. */
const SKEW = 10 * 60_000;

/** Tells whoever finds the cart emptied what has become of it: another device has ordered it, or its link was paid. */
export function useEmptiedCart(lines: CartLine[], onOpen: (orderId: string) => void) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const cache = useQueryClient();
  /** When it was still known to hold something. */
  const [since] = useState(() => cache.getQueryState(CART_KEY)?.dataUpdatedAt || Date.now());
  const held = useRef(lines);
  useEffect(() => {
    if (lines.length) held.current = lines;
  }, [lines]);

  const findOrder = async () => {
    const [latest] = (await listOrders({ page: 1, per_page: 1 })).items;
    if (!latest) return null;
    const age = since - Date.parse(latest.placed_at);
    if (!held.current.length) return age < JUST_NOW ? latest : null;
    const items = (await readOrder(latest.order_id)).suborders.flatMap((part) => part.items);
    const bought = held.current.some((line) => items.some(({ variant_id }) => variant_id === line.variantId));
    return bought && age < SKEW ? latest : null;
  };

  return {
    seenFull: () => held.current.length > 0,
    tell: () =>
      findOrder().then(
        (order) => {
          const onPress = order && (() => onOpen(order.order_id));
          if (onPress) notify({ text: t('checkout:placedMeanwhile'), tone: 'success', notice: true, onPress });
          else if (held.current.length) notify({ text: t('checkout:emptied'), notice: true });
        },
        () => null, // without an answer there is nothing to tell
      ),
  };
}
