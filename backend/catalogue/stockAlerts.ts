import type { Db } from '../db';
import { found, type Handlers } from '../handler';
import type { User } from '../people';
import { variantOnSale } from './products';

export const tables = () => ({
  /** The variants about whose return each customer wants to be told. */
  stockAlerts: new Map<string, Set<string>>(),
});

export const handlers: Handlers = {
  listStockAlerts: ({ db, user }) => alertsOf(db, user),
  watchVariant({ db, user, body }) {
    found(variantOnSale(db, body.variant_id));
    return change(db, user, (watched) => watched.add(body.variant_id));
  },
  unwatchVariant: ({ db, user, path }) => change(db, user, (watched) => watched.delete(path.variant_id)),
};

function change(db: Db, user: User, work: (watched: Set<string>) => void) {
  const watched = db.stockAlerts.get(user.id) ?? new Set();
  work(watched);
  db.stockAlerts.set(user.id, watched);
  db.signal(user.id, { entity: 'stock_alert', id: user.id });
  return alertsOf(db, user);
}

/** Removes the alerts for a variant that is back in stock. A real backend would notify the customers now. */
export function backInStock(db: Db, variantId: string) {
  for (const [userId, watched] of db.stockAlerts)
    if (watched.delete(variantId)) db.signal(userId, { entity: 'stock_alert', id: userId });
}

const alertsOf = (db: Db, user: User) => ({ variant_ids: [...(db.stockAlerts.get(user.id) ?? [])] });
