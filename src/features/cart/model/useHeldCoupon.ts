import { useEffect, useState } from 'react';

import { useReadCardCheckout, useReadCurrentPayLink } from '@/api/pay-links/pay-links';
import type { Coupon } from '@/api/types/coupon';
import { useSession, useShopper } from '@/core/session/SessionProvider';

/** The ids of the payments under way that would use the coupon up. */
type Carriers = { card?: string; link?: string };

/** The cart's coupon, until an order has used it: the next one would be refused for it. */
export function useHeldCoupon() {
  const onAccount = useShopper();
  const userId = useSession().user?.id;
  const [held, setHeld] = useState<(Carriers & { coupon: Coupon }) | null>(null);
  const card = useReadCardCheckout(held?.card ?? '', { query: { enabled: Boolean(held?.card) } }).data;
  const link = useReadCurrentPayLink({ query: { enabled: Boolean(held?.link) } }).data;

  if (held && (card?.order_id || (link?.status === 'paid' && link.pay_link_id === held.link))) setHeld(null);
  useEffect(() => {
    if (onAccount) return () => setHeld(null); // a guest's comes along, a customer's is for nobody else
  }, [onAccount, userId]);

  return {
    held: held?.coupon ?? null,
    applyCoupon: (coupon: Coupon) =>
      setHeld((former) => (former?.coupon.id === coupon.id ? { ...former, coupon } : { coupon })),
    clearCoupon: () => setHeld(null),
    sendCouponWith: (carrier: Carriers) => setHeld((former) => former && { ...former, ...carrier }),
  };
}
