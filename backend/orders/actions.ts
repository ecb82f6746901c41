import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { found, Refusal, refusal, type Asked, type Handlers } from '../handler';
import { cents } from '../money';
import type { User } from '../people';
import { announce, announceWindow, liveParts, ownOrder, type Part, type PlacedOrder } from './order';
import { callOff, giveUp, keepRemainder } from './progress';
import { canCancel, redeliveryWindows, shownToBuyer } from './view';

const reasons = [
  { code: 'wrong_product', label: 'Me equivoqué de producto', needs_note: false },
  { code: 'too_late', label: 'Llega demasiado tarde', needs_note: false },
  { code: 'found_elsewhere', label: 'Lo conseguí en otro lado', needs_note: false },
  { code: 'other', label: 'Otro motivo', needs_note: true },
].map((reason) => ({ reason_id: fixedId(`cancel/${reason.code}`), ...reason }));

export const handlers: Handlers = {
  listCustomerCancelReasons: () => reasons,

  cancelOrder: (asked) => decided(asked, (order) => cancel(asked.db, order, liveParts(order), asked.body.reason_id)),
  cancelOrderSuborder: (asked) =>
    decided(asked, (order) => {
      const part = found(order.parts.find(({ id }) => id === asked.path.suborder_id));
      cancel(asked.db, order, [part], asked.body.reason_id);
    }),

  redeliverOrder: (asked) =>
    decided(asked, (order) => redeliver(asked.db, undelivered(order), asked.body.delivery_window)),
  giveUpOrder: (asked) => decided(asked, (order) => giveUp(asked.db, undelivered(order))),

  keepOrderRemainder: (asked) => decided(asked, (order) => keepRemainder(asked.db, leftOver(order))),
  dropOrderRemainder: (asked) =>
    decided(asked, (order) => callOff(asked.db, leftOver(order), liveParts(order), 'Faltaba una parte')),
};

function decided(asked: Asked & { user: User; path: { order_id: string } }, work: (order: PlacedOrder) => void) {
  const order = ownOrder(asked.db, asked.user, asked.path.order_id);
  work(order);
  return shownToBuyer(asked, order);
}

function cancel(db: Db, order: PlacedOrder, parts: Part[], reasonId: string) {
  const reason = reasons.find(({ reason_id }) => reason_id === reasonId);
  if (!reason) throw refusal(422, 'reason', 'reason_id');
  if (!parts.length || !parts.every((part) => canCancel(order, part))) throw new Refusal(409, 'Too late to cancel');
  callOff(db, order, parts, reason.label);
}

/** It waits at the warehouse, packed, for a courier to take it anew. */
function redeliver(db: Db, order: PlacedOrder, wanted: string) {
  const window = redeliveryWindows(db, order).find(({ delivery_window }) => delivery_window === wanted);
  if (!window || window.full) throw refusal(422, 'delivery_window', 'delivery_window');
  const { delivery_window, delivery_date } = window;
  const shipping = order.shipping + cents(db.shop.shipping_flat);
  const anew = { failure: null, is_immediate: false, courier_id: null, taken_at: null };
  Object.assign(order, { delivery_window, delivery_date, shipping, ...anew });
  for (const part of liveParts(order)) Object.assign(part, { status: 'ready', picked_up_at: null });
  announceWindow(db, order);
  announce(db, order);
}

function undelivered(order: PlacedOrder) {
  if (!order.failure) throw new Refusal(409, 'Nothing left to decide');
  return order;
}

function leftOver(order: PlacedOrder) {
  if (!order.decision_due_at) throw new Refusal(409, 'Nothing left to decide');
  return order;
}
