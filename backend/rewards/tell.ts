import { tellStaff } from '../books/tell';
import type { Db } from '../db';

/** Signals all customers, since they all see how many prizes are left. */
export function tellOfPromo(db: Db, entity: 'challenge' | 'referral', id: string) {
  db.signal((user) => user.role === 'customer', { entity, id });
  tellStaff(db, `admin_${entity}s`, id);
}

/** Called when an order is delivered, returned or rated. */
export function tellOfProgress(db: Db, customer: string) {
  for (const id of db.challenges.keys()) tellStaff(db, 'admin_challenges', id);
  db.signal(customer, { entity: 'challenge', id: customer });
  if (db.newcomers.get(customer)?.invite_code) tellOfPromo(db, 'referral', customer);
}
