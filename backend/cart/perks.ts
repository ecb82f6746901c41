import type { CheckoutPerk } from '../../src/api/types/checkoutPerk';
import { DAY } from '../clock';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import type { Handlers } from '../handler';
import { isCancelled } from '../orders/order';
import type { User } from '../people';
import { coinsForShipping } from '../rewards/wheel';

export type Perk = Omit<CheckoutPerk, 'state'>;

export const tables = () => ({ perks: new Map<string, Perk>() });

export function seed(db: Db) {
  const add = (name: string, title: string, starts_at: string, ends_at: string | null) => {
    const checkout_perk_id = fixedId(name);
    db.perks.set(checkout_perk_id, {
      checkout_perk_id,
      kind: 'free_first_shipping',
      title,
      starts_at,
      ends_at,
      active: true,
      uses: 0,
    });
  };
  add('perk-1', 'Tu primer envío es gratis', db.clock.text(-30 * DAY), null);
  add('perk-ended', 'Envío gratis por la apertura', db.clock.text(-120 * DAY), db.clock.text(-90 * DAY));
}

export const handlers: Handlers = {
  listPerks: ({ db }) => runningPerks(db).map(publicPerk),
  readMyPerks({ db, user }) {
    const perk = freeShippingFor(db, user);
    return { free_shipping: perk ? publicPerk(perk) : null, coins_shipping: coinsForShipping(db, user) > 0 };
  },
};

/** The perk that gives free shipping on a customer's first delivery. Cancelled orders don't count. */
export function freeShippingFor(db: Db, user: User) {
  const delivers = [...db.orders.values()].some(
    (order) => order.user_id === user.id && order.delivery_mode === 'delivery' && !isCancelled(order),
  );
  return delivers || user.role !== 'customer' ? undefined : runningPerks(db)[0];
}

const runningPerks = (db: Db) =>
  [...db.perks.values()].filter(({ active, starts_at, ends_at }) => active && db.clock.isWithin(starts_at, ends_at));

const publicPerk = ({ checkout_perk_id, kind, title, ends_at }: Perk) => ({
  checkout_perk_id,
  kind,
  title,
  ends_at,
});
