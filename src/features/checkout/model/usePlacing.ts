import { useRef, useState } from 'react';

import { checkCoupon } from '@/api/catalog/catalog';
import { placeOrder } from '@/api/orders/orders';
import { openCardCheckout } from '@/api/pay-links/pay-links';
import { needsAPhone, needsAProvenPhone } from '@/api/phoneRefusals';
import { useMakePayLink } from '@/api/usePayLink';
import { apiRefusedType, leftInDoubt } from '@/core/failure';
import { fromCents, toCents } from '@/core/money';
import { useSession } from '@/core/session/SessionProvider';
import { uniqueId } from '@/core/uniqueId';
import { useOwnPhone } from '@/features/account/model/useOwnPhone';
import { useCart } from '@/features/cart/model/CartProvider';
import { couponFailureKey } from '@/features/cart/rules/couponFailureKey';
import { openGateway, RETURNS_TO } from '@/features/checkout/model/openGateway';
import { cardFailureKey, checkoutFailureKey, mayBeTheCoupon } from '@/features/checkout/rules/checkoutFailures';
import type { OrderPlan } from '@/features/checkout/rules/orderPlan';
import type { TextKey } from '@/texts/es';

/** How an attempt ended; with nothing in it, the buyer has left for the gateway. */
type Outcome = { orderId?: string; linked?: true; failureKey?: TextKey };

/** Sends a plan off as an order, a card payment or a link, one at a time. */
export function usePlacing(onGateway: (cardCheckoutId: string) => void) {
  const { refreshUser } = useSession();
  const { quantityOf, applyCoupon, clearCoupon, sendCouponWith } = useCart();
  const phone = useOwnPhone();
  const makePayLink = useMakePayLink();
  const [orderId, setOrderId] = useState(uniqueId);
  const [outcome, setOutcome] = useState<Outcome | null>({});
  const [unanswered, setUnanswered] = useState<OrderPlan | null>(null);
  // The state alone would let a second press through before it is drawn.
  const running = useRef(false);

  const onDelivery = async (plan: OrderPlan): Promise<Outcome> => {
    const order = await placeOrder({ ...plan.request, order_id: orderId }).catch((failure: unknown) => {
      setUnanswered(leftInDoubt(failure) ? plan : null);
      if (apiRefusedType(failure, 'id_taken')) setOrderId(uniqueId());
      throw failure;
    });
    if (plan.request.coupon_code) clearCoupon();
    return { orderId: order.order_id };
  };

  const byCard = async ({ request }: OrderPlan): Promise<Outcome> => {
    const { card_checkout_id, url } = await openCardCheckout({ ...request, returns_to: RETURNS_TO });
    if (!(await openGateway(url))) return { failureKey: 'checkout:failed.card' };
    if (request.coupon_code) sendCouponWith({ card: card_checkout_id });
    onGateway(card_checkout_id);
    return {};
  };

  const byLink = async ({ request }: OrderPlan): Promise<Outcome> => {
    const { pay_link_id } = await makePayLink(request);
    if (request.coupon_code) sendCouponWith({ link: pay_link_id });
    return { linked: true };
  };

  /** No screen takes a coupon off, so one that is refused by now goes here; one with new terms gets them. */
  const couponRanOut = async ({ request, shown }: OrderPlan) => {
    if (!request.coupon_code) return false;
    const checked = checkCoupon({ code: request.coupon_code, subtotal: fromCents(toCents(shown.productsTotal)) });
    const refused = (await checked.then(applyCoupon, couponFailureKey)) === 'cart:couponInvalid';
    if (refused) clearCoupon();
    return refused;
  };

  const explain = async (plan: OrderPlan, failure: unknown): Promise<Outcome> => {
    // If the account can't be read again, the refusal's own text still tells what is missing.
    if (needsAPhone(failure) || needsAProvenPhone(failure)) await refreshUser().catch(() => null);
    if (mayBeTheCoupon(failure) && (await couponRanOut(plan))) return { failureKey: 'cart:couponInvalid' };
    return { failureKey: cardFailureKey(plan.method, failure) ?? checkoutFailureKey(failure) };
  };

  const attempt = async (plan: OrderPlan): Promise<Outcome> => {
    if (plan.phoneNeeded && !(await phone.save())) return { failureKey: 'checkout:failed.phone' };
    const send = { on_delivery: onDelivery, card: byCard, link: byLink }[plan.method];
    return send(plan).catch((failure: unknown) => explain(plan, failure));
  };

  /** Gives the text of its failure, if it fails. */
  const place = async (plan: OrderPlan) => {
    if (running.current) return;
    running.current = true;
    setOutcome(null);
    const ended = await attempt(plan);
    running.current = isFinal(ended);
    setOutcome(ended);
    return ended.failureKey;
  };

  return {
    phone,
    place,
    placing: outcome === null || isFinal(outcome),
    orderId: outcome?.orderId ?? null,
    linked: outcome?.linked ?? false,
    failureKey: outcome?.failureKey ?? null,
    forgetFailure: () => setOutcome({}),
    /** An order that got no answer, and whose goods have left the cart: sent again, it is found. */
    owed: unanswered?.shown.lines.every(({ variantId }) => !quantityOf(variantId)) ? unanswered : null,
  };
}

const isFinal = ({ orderId, linked }: Outcome) => Boolean(orderId ?? linked);
