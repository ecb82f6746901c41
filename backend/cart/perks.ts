import type { CheckoutPerk } from '../../src/api/types/checkoutPerk';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import type { Handlers } from '../handler';
import { isCancelled } from '../orders/order';
import type { User } from '../people';

const DAY = 86_400_000;

export const tables = () => ({ perks: new Map<string, Omit<CheckoutPerk, 'state'>>() });

export function seed(db: Db) {
  const checkout_perk_id = fixedId('perk-1');
  db.perks.set(checkout_perk_id, {
    checkout_perk_id,
    kind: 'free_first_shipping',
    title: 'Tu primer envío es gratis',
    starts_at: db.clock.text(-30 * DAY),
    ends_at: null,
    active: true,
    uses: 0,
  });
}

export const handlers: Handlers = {
  listPerks: ({ db }) => running(db).map(asSeen),
  readMyPerks({ db, user }) {
    const perk = freeShippingFor(db, user);
    return { free_shipping: perk ? asSeen(perk) : null };
  },
};

/** The perk that pays the shipping of a first order; one that was cancelled doesn't count. */
export function freeShippingFor(db: Db, user: User) {
  const delivers = [...db.orders.values()].some(
    (order) => order.user_id === user.id && order.delivery_mode === 'delivery' && !isCancelled(order),
  );
  return delivers || user.role !== 'customer' ? undefined : running(db)[0];
}

function running(db: Db) {
  const now = db.clock.now();
  return [...db.perks.values()].filter(
    ({ active, starts_at, ends_at }) =>
      active && Date.parse(starts_at) <= now && (!ends_at || Date.parse(ends_at) > now),
  );
}

const asSeen = ({ checkout_perk_id, kind, title, ends_at }: Omit<CheckoutPerk, 'state'>) => ({
  checkout_perk_id,
  kind,
  title,
  ends_at,
});
