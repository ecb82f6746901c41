import { useState } from 'react';

import { getAdminOrder } from '@/api/admin-orders/admin-orders';
import type { AdminOrderDetail } from '@/api/types/adminOrderDetail';
import { useFailure } from '@/core/server/useFailure';
import { adminOrderQueries } from '@/features/orders/rules/orderQueries';
import { useChange } from '@/ui/model/useChange';

type Options = {
  /** What is wrong with the text, if anything. */
  problemOf: (text: string) => string | null;
  send: (text: string) => Promise<AdminOrderDetail>;
  /** Whether the order has this text already; asked if no answer came. */
  isRecorded: (order: AdminOrderDetail, text: string) => boolean;
  toast: string;
  /** For status 409. */
  refused: string;
  failed: string;
};

/** A text field of the order page with its own button, such as the number of an invoice. */
export function useOrderEntry(orderId: string, { problemOf, send, isRecorded, toast, refused, failed }: Options) {
  const change = useChange(adminOrderQueries);
  const failure = useFailure(failed, { byStatus: { 409: refused } });
  const [text, setText] = useState('');
  const [submitted, setSubmitted] = useState(false);
  const typed = text.trim();
  const problem = submitted ? problemOf(typed) : null;

  return {
    field: { value: text, onChange: setText, invalid: problem !== null },
    failure: problem ?? failure.text,
    submit: async () => {
      setSubmitted(true);
      if (problemOf(typed)) return;
      await failure.attempt(
        () =>
          change({
            send: () => send(typed),
            ifUnanswered: async () => isRecorded(await getAdminOrder(orderId), typed),
            toast,
          }),
        () => {
          setText('');
          setSubmitted(false);
        },
      );
    },
  };
}
