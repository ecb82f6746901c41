import type { Db } from '../db';
import { need, Refusal } from '../handler';
import type { User } from '../people';

/** The store that a user runs. */
export function storeOf(db: Db, user: User) {
  need(user, 'vendor');
  const store = db.stores.get(user.vendor_id ?? '');
  if (!store || !user.runs_a_store) throw new Refusal(403, 'Runs no store');
  return store;
}
