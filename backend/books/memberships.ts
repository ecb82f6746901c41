import { randomUUID } from 'node:crypto';

import type { MembershipStatus } from '../../src/api/types/membershipStatus';
import type { Store } from '../catalogue/stores';
import { DAY } from '../clock';
import type { Db } from '../db';
import { Refusal } from '../handler';
import { signalStaff, signalStore } from './signals';

export type Charge = {
  id: string;
  vendor_id: string;
  /** In cents; 0 for a free period. */
  amount: number;
  outcome: 'paid' | 'declined' | 'given';
  period_start: string;
  period_end: string;
  created_at: string;
  invoice_by_hand: string | null;
};

type Membership = {
  charges: Charge[];
  /** Set once a store has left its membership: in the future until it ends, then in the past. */
  ends_at: string | null;
};

export const tables = () => ({
  /** `price` is in cents, `margin` in per cent; `payable` tells whether stores can pay by card. */
  plan: { code: 'vip', name: 'Varelo VIP', price: 2900, margin: 0, period_days: 30, grace_days: 7, payable: true },
  /** By store id. */
  memberships: new Map<string, Membership>(),
});

/** The charges of one store or of all, the oldest first. */
export const chargesOf = (db: Db, store?: Store) =>
  store ? (db.memberships.get(store.id)?.charges ?? []) : [...db.memberships.values()].flatMap((one) => one.charges);

export function membershipStatus(db: Db, store: Store): MembershipStatus {
  const until = paidUntil(db, store);
  if (!until) return 'cancelled';
  const late = db.clock.now() - Date.parse(until);
  return late < 0 ? 'active' : late < db.plan.grace_days * DAY ? 'grace' : 'suspended';
}

/** The status of a store's membership, with its dates. */
export function membershipPeriod(db: Db, store: Store) {
  const status = membershipStatus(db, store);
  const until = paidUntil(db, store);
  const next_period_start = status === 'active' ? until! : db.clock.text();
  return {
    status,
    current_period_end: until,
    grace_until: until && daysAfter(until, db.plan.grace_days),
    cancels_at: until && db.memberships.get(store.id)!.ends_at,
    next_period_start,
    next_period_end: daysAfter(next_period_start, db.plan.period_days),
  };
}

export const canPayMembership = (db: Db, store: Store) =>
  db.plan.payable && store.status === 'approved' && !store.is_platform;

/** Also records a declined card. A paid or free period undoes that the store has left the membership. */
export function chargeMembership(db: Db, store: Store, outcome: Charge['outcome']) {
  if (!(outcome === 'given' ? canGetFreePeriod(store) : canPayMembership(db, store)))
    throw new Refusal(409, 'Not payable');
  const { next_period_start: period_start, next_period_end: period_end } = membershipPeriod(db, store);
  const charge: Charge = {
    id: randomUUID(),
    vendor_id: store.id,
    amount: outcome === 'given' ? 0 : db.plan.price,
    outcome,
    period_start,
    period_end,
    created_at: db.clock.text(),
    invoice_by_hand: null,
  };
  const membership = db.memberships.get(store.id) ?? { charges: [], ends_at: null };
  db.memberships.set(store.id, membership);
  membership.charges.push(charge);
  if (outcome !== 'declined') {
    membership.ends_at = null;
    for (const end of [period_end, daysAfter(period_end, db.plan.grace_days)])
      db.clock.after(Date.parse(end) - db.clock.now(), () => announceMembership(db, store.id));
  }
  announceMembership(db, store.id);
  return charge;
}

/** A paid period runs to its end; in the grace period the membership ends at once. */
export const leaveMembership = (db: Db, store: Store) =>
  endAt(db, store, membershipPeriod(db, store).next_period_start);

export const keepMembership = (db: Db, store: Store) => endAt(db, store, null);

export const endMembership = (db: Db, store: Store) => endAt(db, store, db.clock.text());

export function announceMembership(db: Db, vendorId: string) {
  signalStore(db, vendorId, 'vendor_membership', vendorId);
  signalStaff(db, 'admin_vendors', vendorId);
  signalStaff(db, 'admin_reports', vendorId);
}

function endAt(db: Db, store: Store, moment: string | null) {
  if (!paidUntil(db, store)) throw new Refusal(409, 'No membership');
  db.memberships.get(store.id)!.ends_at = moment;
  announceMembership(db, store.id);
}

/** Null without a current membership. */
function paidUntil(db: Db, store: Store) {
  const membership = db.memberships.get(store.id);
  if (!membership || !db.clock.isWithin(null, membership.ends_at)) return null;
  return membership.charges.findLast(({ outcome }) => outcome !== 'declined')?.period_end ?? null;
}

/** A suspended store can get a free period, too. */
const canGetFreePeriod = ({ status, is_platform }: Store) =>
  (status === 'approved' || status === 'suspended') && !is_platform;

const daysAfter = (moment: string, days: number) => new Date(Date.parse(moment) + days * DAY).toISOString();
