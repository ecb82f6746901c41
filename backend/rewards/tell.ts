import { tellStaff } from '../books/tell';
import type { Db } from '../db';

/** Every customer hears of it, since the prizes that are left are everybody's. */
export function tellOfPromo(db: Db, entity: 'challenge' | 'referral', id: string) {
  db.signal((user) => user.role === 'customer', { entity, id });
  tellStaff(db, `admin_${entity}s`, id);
}

/** An order has arrived, was sent back or rated. */
export function tellOfProgress(db: Db, customer: string) {
  for (const id of db.challenges.keys()) tellStaff(db, 'admin_challenges', id);
  db.signal(customer, { entity: 'challenge', id: customer });
  if (db.newcomers.get(customer)?.invite_code) tellOfPromo(db, 'referral', customer);
}
