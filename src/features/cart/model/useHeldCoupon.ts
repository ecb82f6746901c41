import { useEffect } from 'react';

import { checkCoupon } from '@/api/catalogue/catalogue';
import { useReadCardCheckout, useReadCurrentPayLink } from '@/api/pay-links/pay-links';
import type { Coupon } from '@/api/types/coupon';
import { fromCents, toCents } from '@/core/format/money';
import { useSession, useShopper } from '@/core/session/SessionProvider';
import { useTabState } from '@/core/storage/tabState';
import { couponFailureKey } from '@/features/cart/rules/couponFailureKey';

/** The ids of the card payment and the payment link that include the coupon. */
type CouponPayment = { card?: string; link?: string };

type Held = CouponPayment & { coupon: Coupon };

const TERMS = ['id', 'code', 'type', 'value', 'min_purchase'] as const;

const isHeld = (kept: unknown): kept is Held =>
  TERMS.every((term) => typeof (kept as Held | undefined)?.coupon?.[term] === 'string');

/** The cart's coupon. It goes once it is paid with, as the next order would be refused for it. */
export function useHeldCoupon() {
  const onAccount = useShopper();
  const userId = useSession().user?.id;
  const { state: held, setState: setHeld } = useTabState<Held | null>('coupon', null, isHeld);
  const card = useReadCardCheckout(held?.card ?? '', {
    query: { enabled: Boolean(held?.card) },
  }).data;
  const link = useReadCurrentPayLink({
    query: { enabled: Boolean(held?.link) },
  }).data;

  if (held && (card?.order_id || (link?.status === 'paid' && link.pay_link_id === held.link))) setHeld(null);
  useEffect(() => {
    if (onAccount) return () => setHeld(null); // on signing out; a guest keeps hers when she signs in
  }, [onAccount, userId, setHeld]);

  const applyCoupon = (coupon: Coupon) =>
    setHeld((former) => (former?.coupon.id === coupon.id ? { ...former, coupon } : { coupon }));

  return {
    held: held?.coupon ?? null,
    applyCoupon,
    /** Reads the coupon's terms again, and drops a coupon that isn't valid any more. */
    recheckCoupon: async (productsTotal: number) => {
      if (!held) return null;
      const former = held.coupon;
      const replaceBy = (coupon: Coupon | null) => {
        setHeld((now) => (now?.coupon.id === former.id ? coupon && { ...now, coupon } : now));
        return coupon;
      };
      return checkCoupon({
        code: former.code,
        subtotal: fromCents(toCents(productsTotal)),
      }).then(replaceBy, (failure: unknown) =>
        couponFailureKey(failure) === 'cart:couponInvalid' ? replaceBy(null) : former,
      );
    },
    clearCoupon: () => setHeld(null),
    setCouponPayment: (payment: CouponPayment) => setHeld((former) => former && { ...former, ...payment }),
  };
}
