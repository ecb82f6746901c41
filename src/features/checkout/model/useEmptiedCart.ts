import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';

import type { CartLine } from '@/api/cartGateway';
import { listOrders } from '@/api/orders/orders';
import { useTranslation } from '@/core/format/translation';
import { CART_KEY } from '@/core/server/realtimeQueries';
import { useToast } from '@/ui/model/ToastHost';

/** In milliseconds: a page that is loaded again while its order is being made finds the cart empty so soon after. */
const JUST_NOW = 60_000;

const newestOrder = async () => (await listOrders({ page: 1, per_page: 1 })).items[0] ?? null;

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

  /** The newest order before, or null without any: a phone's clock may be off. */
  const former = useRef<string | null>(undefined);
  useEffect(() => {
    newestOrder().then(
      (order) => (former.current = order?.order_id ?? null),
      () => null, // then the clock has to do
    );
  }, []);

  const findOrder = async () => {
    const newest = await newestOrder();
    if (!newest) return null;
    const age = since - Date.parse(newest.placed_at);
    if (!held.current.length) return age < JUST_NOW ? newest : null;
    const isOther = former.current !== undefined && former.current !== newest.order_id;
    return isOther || age < 0 ? newest : null;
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
