import { useQueryClient } from '@tanstack/react-query';

import { getReadOrderQueryKey, readOrder } from '@/api/orders/orders';
import type { Order } from '@/api/types/order';
import { useTranslation } from '@/core/format/translation';
import { useFailure } from '@/core/server/useFailure';
import { orderQueries } from '@/features/orders/rules/orderQueries';
import type { TextKey } from '@/texts/es';
import { useChange } from '@/ui/model/useChange';

type OrderWrite = {
  send: () => Promise<Order>;
  /** If no answer came: whether the order shows that the server has done it all the same. */
  isDone: (order: Order) => boolean;
  toast: TextKey | ((order: Order) => TextKey);
};

/** Sends what a customer decides about an order, and holds the text of its failure. */
export function useOrderWrite(orderId: string, failed: string, byStatus?: Record<number, string>) {
  const { t } = useTranslation();
  const failure = useFailure(failed, { byStatus });
  const change = useChange(orderQueries);
  const cache = useQueryClient();
  const show = (order: Order) => {
    cache.setQueryData(getReadOrderQueryKey(orderId), order);
    return order;
  };

  const write = ({ send, isDone, toast }: OrderWrite, onDone?: () => void) =>
    failure.attempt(
      () =>
        change({
          send: async () => show(await send()),
          ifUnanswered: async () => {
            const order = await readOrder(orderId);
            return isDone(order) ? show(order) : null;
          },
          toast: (order) => t(typeof toast === 'string' ? toast : toast(order)),
          waitForRefetch: false,
        }),
      onDone,
    );

  return { write, failure: failure.text, clear: failure.clear };
}

/** The end of every write that cancels a whole order. */
export const ORDER_CANCELLED = {
  isDone: ({ status }: Order) => status === 'cancelled',
  toast: 'orders:cancel.done',
} as const;
