import { useEffect, useState } from 'react';

import { useReadCardCheckout } from '@/api/pay-links/pay-links';
import { useAwake } from '@/design/live/useAwake';
import type { CardReturn } from '@/features/checkout/rules/cardReturn';
import { cardOutcomeKey } from '@/features/checkout/rules/checkoutFailures';

/** Follows the payment that was opened last, or that the gateway has sent its buyer back from since. */
export function useCardPayment({ cardOutcome, cardPayment }: CardReturn, cartEmpty: boolean) {
  const awake = useAwake();
  const [opened, setOpened] = useState<{ id: string; after: string | null } | null>(null);
  const own = opened && (cardPayment === null || cardPayment === opened.after) ? opened.id : null;
  const id = own ?? cardPayment;
  const { data, refetch } = useReadCardCheckout(id ?? '', { query: { enabled: id !== null } });

  // Each of these is a sign that the gateway has had its say.
  useEffect(() => {
    if (awake && id) void refetch();
  }, [awake, id, cardOutcome, cartEmpty, refetch]);

  const failed = data?.status === 'declined' || data?.status === 'reversed';
  return {
    /** It may still become an order. */
    awaited: id !== null && !failed,
    follow: (cardCheckoutId: string) => setOpened({ id: cardCheckoutId, after: cardPayment }),
    orderId: data?.order_id ?? null,
    noticeKey: cardOutcomeKey(data?.status ?? (own ? null : cardOutcome)),
  };
}
