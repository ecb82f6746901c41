import { cents } from '../catalogue/money';
import type { Asked } from '../catalogue/products';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { found, Refusal, refusal, type Handlers } from '../handler';
import { announce, liveParts, type Part, type PlacedOrder } from './order';
import { ownOrder } from './orders';
import { callOff, refund } from './progress';
import { attemptOf, canCancel, refundOfGivingUp, shownToBuyer } from './view';

const reasons = [
  { code: 'wrong_product', label: 'Me equivoqué de producto', needs_note: false },
  { code: 'too_late', label: 'Llega demasiado tarde', needs_note: false },
  { code: 'found_elsewhere', label: 'Lo conseguí en otro lado', needs_note: false },
  { code: 'other', label: 'Otro motivo', needs_note: true },
].map((reason) => ({ reason_id: fixedId(`cancel/${reason.code}`), ...reason }));

export const handlers: Handlers = {
  listCustomerCancelReasons: () => reasons,

  cancelOrder: (asked) =>
    changed(asked, ownOrder(asked.db, asked.user, asked.path.order_id), (order) =>
      cancel(asked.db, order, liveParts(order), asked.body.reason_id),
    ),
  cancelOrderSuborder: (asked) =>
    changed(asked, ownOrder(asked.db, asked.user, asked.path.order_id), (order) =>
      cancel(
        asked.db,
        order,
        [found(order.parts.find(({ id }) => id === asked.path.suborder_id))],
        asked.body.reason_id,
      ),
    ),

  redeliverOrder: (asked) =>
    changed(asked, ownOrder(asked.db, asked.user, asked.path.order_id), (order) => {
      const { windows } = openAttempt(asked.db, order);
      const window = windows.find((one) => one.delivery_window === asked.body.delivery_window);
      if (!window || window.full) throw refusal(422, 'delivery_window', 'delivery_window');
      const { delivery_window, delivery_date } = window;
      const shipping = order.shipping + cents(asked.db.shop.shipping_flat);
      const anew = { failure: null, is_immediate: false, courier_id: null, taken_at: null };
      Object.assign(order, { delivery_window, delivery_date, shipping, ...anew });
      for (const part of liveParts(order)) Object.assign(part, { status: 'ready', picked_up_at: null });
    }),
  giveUpOrder: (asked) =>
    changed(asked, ownOrder(asked.db, asked.user, asked.path.order_id), (order) => {
      openAttempt(asked.db, order);
      const owed = refundOfGivingUp(order);
      order.failure = null;
      for (const part of liveParts(order))
        Object.assign(part, { status: 'cancelled', cancelled_at: asked.db.clock.text() });
      if (owed) refund(asked.db, order, owed, 'Entrega fallida');
    }),

  keepOrderRemainder: (asked) =>
    changed(asked, ownOrder(asked.db, asked.user, asked.path.order_id), (order) => decideRemainder(asked.db, order)),
  dropOrderRemainder: (asked) =>
    changed(asked, ownOrder(asked.db, asked.user, asked.path.order_id), (order) => {
      decideRemainder(asked.db, order);
      callOff(asked.db, order, liveParts(order), 'Faltaba una parte');
    }),
};

function changed(asked: Asked, order: PlacedOrder, work: (order: PlacedOrder) => void) {
  work(order);
  announce(asked.db, order);
  return shownToBuyer(asked, order);
}

function cancel(db: Db, order: PlacedOrder, parts: Part[], reasonId: string) {
  const reason = reasons.find(({ reason_id }) => reason_id === reasonId);
  if (!reason) throw refusal(422, 'reason', 'reason_id');
  if (!parts.length || !parts.every((part) => canCancel(order, part))) throw new Refusal(409, 'Too late to cancel');
  callOff(db, order, parts, reason.label);
}

function openAttempt(db: Db, order: PlacedOrder) {
  const attempt = order.failure && attemptOf(db, order, order.failure);
  if (!attempt || Date.parse(attempt.decide_by) <= db.clock.now()) throw new Refusal(409, 'Nothing left to decide');
  return attempt;
}

function decideRemainder(db: Db, order: PlacedOrder) {
  if (!order.decision_due_at || Date.parse(order.decision_due_at) <= db.clock.now())
    throw new Refusal(409, 'Nothing left to decide');
  order.decision_due_at = null;
}
