import type { PromoState } from '../../src/api/types/promoState';
import { HOUR } from '../clock';
import type { Db } from '../db';
import { claimOn } from '../orders/claims';
import { liveParts, statusOf, type Part } from '../orders/order';

/** The period of a promotion; `stopped_at` is set when the staff end it early. */
export type Span = { starts_at: string; ends_at: string | null; active: boolean; stopped_at?: string };

export const tables = () => ({
  /** When each prize was handed over, by prize id. */
  handedOver: new Map<string, string>(),
});

/** `left` is the number of remaining prizes, or null if they are unlimited. */
export function stateOf(db: Db, { starts_at, ends_at, active }: Span, left: number | null = null): PromoState {
  if (!active || left === 0 || !db.clock.isWithin(null, ends_at)) return 'ended';
  return db.clock.isWithin(starts_at, null) ? 'running' : 'scheduled';
}

export const isDuring = ({ starts_at, ends_at, stopped_at }: Span, at: string) =>
  Date.parse(at) >= Date.parse(starts_at) &&
  [ends_at, stopped_at].every((end) => !end || Date.parse(at) <= Date.parse(end));

/** All delivered orders, the oldest delivery first. */
export const deliveries = (db: Db) =>
  [...db.orders.values()]
    .filter((order) => statusOf(order) === 'delivered')
    .map((order) => ({ user_id: order.user_id, parts: liveParts(order), at: liveParts(order)[0]!.delivered_at! }))
    .toSorted(byTime);

export const byTime = (one: { at: string }, other: { at: string }) => one.at.localeCompare(other.at);

/** A purchase counts unless a claim on it was approved. */
export const countsAsPurchase = (db: Db, part: Part) =>
  ['requested', 'rejected', undefined].includes(claimOn(db, part)?.status);

/** A prize with its winner's contact data. It can be handed over once the winning order can't be returned any more. */
export function prizeOf(db: Db, id: string, { user_id, at }: { user_id: string; at: string }, index: number) {
  const user = db.users.get(user_id);
  return {
    rank: index + 1,
    name: user?.full_name ?? 'Cuenta cerrada',
    email: user?.email ?? '',
    phone: user?.phone ?? null,
    won_at: at,
    deliverable_at: new Date(Date.parse(at) + db.shop.return_window_hours * HOUR).toISOString(),
    delivered_at: db.handedOver.get(id) ?? null,
  };
}
