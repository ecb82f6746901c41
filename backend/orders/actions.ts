import type { ChosenReason } from '../../src/api/types/chosenReason';
import { fixedId } from '../fixedId';
import { found, refusal, type Asked, type Handlers } from '../handler';
import type { User } from '../people';
import { cancelParts, canCancel, dropRemainder, giveUp, keepRemainder } from './cancelling';
import { liveParts, ownOrder, type PlacedOrder } from './order';
import { orderView } from './view';
import { sendAgain } from './windows';

const reasons = [
  { code: 'wrong_product', label: 'Me equivoqué de producto', needs_note: false },
  { code: 'too_late', label: 'Llega demasiado tarde', needs_note: false },
  { code: 'found_elsewhere', label: 'Lo conseguí en otro lado', needs_note: false },
  { code: 'other', label: 'Otro motivo', needs_note: true },
].map((reason) => ({ reason_id: fixedId(`cancel/${reason.code}`), ...reason }));

export const handlers: Handlers = {
  listCustomerCancelReasons: () => reasons,

  cancelOrder: (asked) =>
    withOwnOrder(asked, (order) => {
      const parts = liveParts(order).filter((part) => canCancel(order, part, 'customer'));
      cancelParts(asked.db, order, parts, chosenBy('customer', asked.body));
    }),
  cancelOrderSuborder: (asked) =>
    withOwnOrder(asked, (order) => {
      const part = found(order.parts.find(({ id }) => id === asked.path.suborder_id));
      cancelParts(asked.db, order, [part], chosenBy('customer', asked.body));
    }),

  redeliverOrder: (asked) => withOwnOrder(asked, (order) => sendAgain(asked.db, order, asked.body.delivery_window)),
  giveUpOrder: (asked) => withOwnOrder(asked, (order) => giveUp(asked.db, order)),

  keepOrderRemainder: (asked) => withOwnOrder(asked, (order) => keepRemainder(asked.db, order)),
  dropOrderRemainder: (asked) => withOwnOrder(asked, (order) => dropRemainder(asked.db, order)),
};

/** Customers and staff choose from the same reasons. */
export function chosenBy(by: 'customer' | 'staff', { reason_id, note }: ChosenReason) {
  const reason = reasons.find((one) => one.reason_id === reason_id);
  if (!reason) throw refusal(422, 'reason', 'reason_id');
  return { by, reason: reason.label, note };
}

function withOwnOrder(asked: Asked & { user: User; path: { order_id: string } }, work: (order: PlacedOrder) => void) {
  const order = ownOrder(asked.db, asked.user, asked.path.order_id);
  work(order);
  return orderView(asked, order);
}
