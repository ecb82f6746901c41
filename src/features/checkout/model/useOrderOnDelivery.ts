import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { placeOrder, readOrder } from '@/api/orders/orders';
import type { CheckoutRequest } from '@/api/types/checkoutRequest';
import type { Order } from '@/api/types/order';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { same } from '@/core/same';
import { apiRefusedType, ignoreNotFound, mayHaveSucceeded } from '@/core/server/failure';
import { CART_KEY } from '@/core/server/realtimeQueries';
import { sendOrFind } from '@/core/server/sendOrFind';
import { uniqueId } from '@/core/uniqueId';
import { useCart } from '@/features/cart/model/CartProvider';
import type { OrderPlan } from '@/features/checkout/rules/orderPlan';
import { deliveryDay, windowOf } from '@/features/delivery/rules/deliveryTimes';

/** `news` tells the customer what differs from the order that she confirmed. */
export type Placed = { orderId: string; news: string };

/**
 * Places an order that is paid on delivery. Every try of one checkout sends the same order id, so the server places it
 * once. If a try got no answer, the next one first asks for that order.
 */
export function useOrderOnDelivery() {
  const { t } = useTranslation();
  const cache = useQueryClient();
  const { clearCoupon } = useCart();
  const [orderId, setOrderId] = useState(uniqueId);
  const [unanswered, setUnanswered] = useState<OrderPlan | null>(null);

  const placed = ({ request, slot }: OrderPlan, order: Order): Placed => {
    if (request.coupon_code) clearCoupon();
    // The customer's area may close a window earlier than the checkout says.
    const otherDay = order.delivery_date && !request.is_immediate && windowOf(order) !== slot;
    return { orderId, news: otherDay ? t('checkout:otherDay', { day: deliveryDay(t, order.delivery_date!) }) : '' };
  };

  return {
    /** The cart of an order that got no answer: the checkout goes on showing it, as the order may have emptied the real one. */
    sentCart: unanswered?.cart,
    /** Finds the order of a try that got no answer, if the server has placed it. */
    findUnanswered: async (request: CheckoutRequest): Promise<Placed | null> => {
      if (!unanswered) return null;
      const order = await readOrder(orderId).catch(ignoreNotFound);
      setUnanswered(null);
      if (!order) return null;
      const { news } = placed(unanswered, order);
      return { orderId, news: joined(!same(unanswered.request, request) && t('checkout:placedEarlier'), news) };
    },
    place: (plan: OrderPlan): Promise<Placed> => {
      setUnanswered(plan);
      const send = () => placeOrder({ ...plan.request, order_id: orderId });
      return sendOrFind(send, () => readOrder(orderId)).then(
        (order) => placed(plan, order),
        (failure: unknown) => {
          if (mayHaveSucceeded(failure)) void cache.invalidateQueries({ queryKey: CART_KEY });
          else setUnanswered(null);
          if (apiRefusedType(failure, 'id_taken')) setOrderId(uniqueId());
          throw failure;
        },
      );
    },
  };
}
