import { signalStaff } from '../books/signals';
import type { Db } from '../db';

/** Signals all customers, since they all see how many prizes are left. */
export function signalPromo(db: Db, entity: 'challenge' | 'referral', id: string) {
  db.signal((user) => user.role === 'customer', { entity, id });
  signalStaff(db, `admin_${entity}s`, id);
}

/** Called when an order is delivered, returned or rated. */
export function signalProgress(db: Db, customer: string) {
  for (const id of db.challenges.keys()) signalStaff(db, 'admin_challenges', id);
  db.signal(customer, { entity: 'challenge', id: customer });
  if (db.newcomers.get(customer)?.invite_code) signalPromo(db, 'referral', customer);
}
