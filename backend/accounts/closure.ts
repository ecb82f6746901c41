import type { ClosureBlocker } from '../../src/api/types/closureBlocker';
import { settlementsOf, unsettledOf } from '../books/settlements';
import type { Db } from '../db';
import { Refusal, type Handlers } from '../handler';
import { isOpen } from '../orders/claims';
import { isUnderWay, ordersOf } from '../orders/order';
import type { User } from '../people';
import { reviewsBy } from '../reviews';
import { endSession } from '../sessions';

export const handlers: Handlers = {
  readAccountClosure: ({ db, user }) => ({ blockers: blockersOf(db, user) }),

  closeOwnAccount: ({ db, user }) => closeAccount(db, user),
};

export function closeAccount(db: Db, user: User) {
  if (user.role !== 'customer' && user.role !== 'vendor') throw new Refusal(403, 'Not allowed');
  if (blockersOf(db, user).length) throw new Refusal(409, 'Something is still open');

  for (const review of reviewsBy(db, user)) review.customer_name = null;
  for (const personal of [db.addresses, db.carts, db.favourites, db.stockAlerts, db.mutedTopics, db.newcomers])
    personal.delete(user.id);
  for (const owned of [db.devices, db.payLinks, db.cardCheckouts])
    for (const [id, { user_id }] of owned) if (user_id === user.id) owned.delete(id);
  const store = db.stores.get(user.vendor_id ?? '');
  if (store) store.account_closed = true;

  for (const session of db.sessions.values()) if (session.user_id === user.id) endSession(db, session);
  db.users.delete(user.id);
}

/** The reasons why a customer's or a store's account can't be closed yet. */
function blockersOf(db: Db, user: User): ClosureBlocker[] {
  const bought = ordersOf(db, user);
  const sold = [...db.orders.values()].flatMap(({ parts }) =>
    parts.filter((part) => part.vendor_id === user.vendor_id),
  );
  const parts = new Set([...bought.flatMap((order) => order.parts), ...sold].map(({ id }) => id));
  const holds: Record<ClosureBlocker, boolean> = {
    orders_in_flight:
      bought.some(isUnderWay) || sold.some(({ status }) => !['delivered', 'cancelled'].includes(status)),
    open_returns: [...db.returns.values()].some((claim) => parts.has(claim.suborder_id) && isOpen(claim)),
    store_credit: bought.some(({ refunds }) => refunds.some(({ settled_at }) => !settled_at)),
    payouts_pending:
      unsettledOf(db, user.vendor_id).rows.length > 0 ||
      settlementsOf(db, user.vendor_id).some(({ paid_at }) => !paid_at),
  };
  return (Object.keys(holds) as ClosureBlocker[]).filter((blocker) => holds[blocker]);
}
