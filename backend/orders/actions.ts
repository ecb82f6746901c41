import type { ChosenReason } from '../../src/api/types/chosenReason';
import { fixedId } from '../fixedId';
import { found, refusal, type Context, type Handlers } from '../handler';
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

  cancelOrder: (context) =>
    withOwnOrder(context, (order) => {
      const parts = liveParts(order).filter((part) => canCancel(order, part, 'customer'));
      cancelParts(context.db, order, parts, chosenBy('customer', context.body));
    }),
  cancelOrderSuborder: (context) =>
    withOwnOrder(context, (order) => {
      const part = found(order.parts.find(({ id }) => id === context.path.suborder_id));
      cancelParts(context.db, order, [part], chosenBy('customer', context.body));
    }),

  redeliverOrder: (context) =>
    withOwnOrder(context, (order) => sendAgain(context.db, order, context.body.delivery_window)),
  giveUpOrder: (context) => withOwnOrder(context, (order) => giveUp(context.db, order)),

  keepOrderRemainder: (context) => withOwnOrder(context, (order) => keepRemainder(context.db, order)),
  dropOrderRemainder: (context) => withOwnOrder(context, (order) => dropRemainder(context.db, order)),
};

/** Customers and staff choose from the same reasons. */
export function chosenBy(by: 'customer' | 'staff', { reason_id, note }: ChosenReason) {
  const reason = reasons.find((one) => one.reason_id === reason_id);
  if (!reason) throw refusal(422, 'reason', 'reason_id');
  return { by, reason: reason.label, note };
}

function withOwnOrder(
  context: Context & { user: User; path: { order_id: string } },
  work: (order: PlacedOrder) => void,
) {
  const order = ownOrder(context.db, context.user, context.path.order_id);
  work(order);
  return orderView(context, order);
}
