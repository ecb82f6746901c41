import { useEffect, useState } from 'react';

import { useReadCardCheckout } from '@/api/pay-links/pay-links';
import { useAwake } from '@/design/live/useAwake';
import type { CardReturn } from '@/features/checkout/rules/cardReturn';
import { cardOutcomeKey } from '@/features/checkout/rules/checkoutFailures';

/** Follows the latest card payment: the one that was opened here, or the one in the gateway's return link. */
export function useCardPayment({ cardOutcome, cardPayment }: CardReturn) {
  const awake = useAwake();
  /** `returnedBefore` is the payment in the page's address at that time: if it changes, the address has the newer one. */
  const [opened, setOpened] = useState<{ id: string; returnedBefore: string | null } | null>(null);
  const openedId = opened && (cardPayment === null || cardPayment === opened.returnedBefore) ? opened.id : null;
  const id = openedId ?? cardPayment;
  const { data, refetch } = useReadCardCheckout(id ?? '', { query: { enabled: id !== null } });

  // Refetch when the customer comes back to the app: the payment may be done.
  useEffect(() => {
    if (awake && id) void refetch();
  }, [awake, id, cardOutcome, refetch]);

  const failed = data?.status === 'declined' || data?.status === 'reversed';
  return {
    /** Whether the payment may still become an order. */
    awaited: id !== null && !failed,
    follow: (cardCheckoutId: string) => setOpened({ id: cardCheckoutId, returnedBefore: cardPayment }),
    orderId: data?.order_id ?? null,
    noticeKey: cardOutcomeKey(data?.status ?? (openedId ? null : cardOutcome)),
  };
}
