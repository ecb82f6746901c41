import { useEffect, useRef, useState } from 'react';

import { listOrders } from '@/api/orders/orders';
import { useTranslation } from '@/core/translation';
import { useToast } from '@/ui/model/ToastHost';

/** In milliseconds before the checkout opened: it may have been loaded again while its order was being made. */
const JUST_BEFORE = 60_000;

/** Tells whoever finds the cart emptied what has become of it: another device has ordered it, or its link was paid. */
export function useEmptiedCart(filled: boolean, onOpen: (orderId: string) => void) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const [opened] = useState(() => Date.now());
  const wasFilled = useRef(filled);
  useEffect(() => {
    if (filled) wasFilled.current = true;
  }, [filled]);

  return async () => {
    const latest = await listOrders({ page: 1, per_page: 1 }).catch(() => null);
    const order = latest?.items[0];
    if (order && Date.parse(order.placed_at) > opened - JUST_BEFORE)
      notify({
        text: t('checkout:placedMeanwhile'),
        tone: 'success',
        notice: true,
        onPress: () => onOpen(order.order_id),
      });
    else if (latest && wasFilled.current) notify({ text: t('checkout:emptied'), notice: true });
  };
}
