import { useState } from 'react';

import { giveUpOrder, readOrder, redeliverOrder } from '@/api/orders/orders';
import type { Order } from '@/api/types/order';
import { useTranslation } from '@/core/format/translation';
import { OUTDATED, outdatedError } from '@/core/server/failure';
import { openWindow, redeliveryMoved, windowOf } from '@/features/delivery/rules/deliveryTimes';
import { ORDER_CANCELLED, useOrderWrite } from '@/features/orders/model/useOrderWrite';

/** After a failed delivery the customer has the order sent again, or gives it up. */
export function useFailedDelivery({ order_id, attempt }: Order) {
  const { t } = useTranslation();
  const [picked, pick] = useState<string | null>(null);
  const { write, failure, clear } = useOrderWrite(order_id, t('orders:decisionFailed'), {
    409: t('orders:failedDoor.late'),
    422: t('orders:failedDoor.full'),
    [OUTDATED]: t('orders:failedDoor.movedOn'),
  });
  const chosen = openWindow(attempt?.windows ?? [], picked);

  const sendAgain = async () => {
    if (!chosen) return;
    await write(
      {
        send: async () => {
          if (redeliveryMoved(chosen, (await readOrder(order_id)).attempt)) throw outdatedError();
          return redeliverOrder(order_id, { delivery_window: chosen.delivery_window });
        },
        isDone: (order) => !order.attempt && windowOf(order) === picked,
        toast: 'orders:failedDoor.againDone',
      },
      () => pick(null),
    );
  };
  const giveUp = () => write({ send: () => giveUpOrder(order_id), ...ORDER_CANCELLED });

  return { chosen, pick, sendAgain, giveUp, failure, clear };
}
