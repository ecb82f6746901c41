import { randomUUID } from 'node:crypto';

import type { SettlementHold } from '../../src/api/types/settlementHold';
import type { Db } from '../db';
import { Refusal, refusal } from '../handler';
import { sum } from '../money';
import { claimOn, claimsAgainst, isOpen, type Claim } from '../orders/claims';
import type { Part } from '../orders/order';
import { signalStaff, signalStore } from './signals';
import { deliveredIn, isIn, rowsOf, sumOf } from './sums';
import { OWN_STORE } from './terms';

export type Settlement = {
  id: string;
  vendor_id: string;
  period_start: string;
  /** Excluded. */
  period_end: string;
  part_ids: string[];
  /** The claims whose refunds are deducted. */
  claim_ids: string[];
  created_at: string;
  paid_at: string | null;
  receipt: { id: string; file: Blob } | null;
};

const LARGEST_RECEIPT = 2 * 1024 * 1024;

export const tables = () => ({ settlements: new Map<string, Settlement>() });

/** The oldest first. */
export const settlementsOf = (db: Db, vendorId: string | null) =>
  [...db.settlements.values()].filter(({ vendor_id }) => vendor_id === vendorId);

const settlementWith = (db: Db, { id, vendor_id }: Part) =>
  settlementsOf(db, vendor_id).find(({ part_ids }) => part_ids.includes(id));

/** Whether a settlement includes the part, paid or not. */
export const isSettled = (db: Db, part: Part) => !!settlementWith(db, part);

export const isPaid = (db: Db, part: Part) => !!settlementWith(db, part)?.paid_at;

/** What a settlement includes, and its totals in cents. The payment can be negative. */
export function contentsOf(db: Db, { vendor_id, part_ids, claim_ids }: Settlement) {
  const rows = rowsOf(db, vendor_id).filter(({ part }) => part_ids.includes(part.id));
  const refunds = claim_ids.map((id) => db.returns.get(id)!);
  const { sales: gross, commission } = sumOf(rows);
  const deductions = refunded(refunds);
  return { rows, refunds, gross, commission, deductions, net_payable: gross - commission - deductions };
}

/** A store's delivered parts that no settlement includes yet, also those on hold, and the refunds to deduct. */
export function unsettledOf(db: Db, vendorId: string | null) {
  const store = vendorId === OWN_STORE ? null : vendorId; // the own store is owed nothing
  const earlier = settlementsOf(db, store);
  const covered = new Set(earlier.flatMap(({ part_ids, claim_ids }) => [...part_ids, ...claim_ids]));
  const rows = deliveredIn(db, {}, store)
    .filter(({ part }) => !covered.has(part.id))
    .map((row) => ({ ...row, hold: holdOf(db, row.part) }));
  const refunds = claimsAgainst(db, store).filter(({ id, refund }) => refund && !covered.has(id));
  return { rows, payable: rows.filter(({ hold }) => !hold), refunds, refunds_waiting: refunded(refunds) };
}

export const canInvoicePart = (db: Db, part: Part) =>
  part.status === 'delivered' && part.vendor_id !== OWN_STORE && !isPaid(db, part);

/** Records the number of the store's invoice to the marketplace, or replaces it. */
export function recordPartInvoice(db: Db, part: Part, number: string) {
  if (!canInvoicePart(db, part)) throw new Refusal(409, 'Takes no invoice number');
  part.invoice_number = number;
  part.invoiced_at ??= db.clock.text();
  signalStore(db, part.vendor_id, 'suborder', part.id);
  signalStaff(db, 'admin_settlements', part.vendor_id);
}

export function closePeriod(db: Db, period: Pick<Settlement, 'vendor_id' | 'period_start' | 'period_end'>) {
  const [since, until] = [period.period_start, period.period_end].map((end) => new Date(end).toISOString());
  if (until! < since!) throw refusal(422, 'period', 'period_end');
  const { payable, refunds } = unsettledOf(db, period.vendor_id);
  const rows = payable.filter(({ delivered_at }) => isIn(delivered_at, { since, until }));
  if (!rows.length) throw new Refusal(409, 'Nothing is payable in this period');

  const settlement: Settlement = {
    id: randomUUID(),
    vendor_id: period.vendor_id,
    period_start: since!,
    period_end: until!,
    part_ids: rows.map(({ part }) => part.id),
    claim_ids: refunds.map(({ id }) => id),
    created_at: db.clock.text(),
    paid_at: null,
    receipt: null,
  };
  db.settlements.set(settlement.id, settlement);
  announceSettlement(db, settlement);
  return settlement;
}

export function paySettlement(db: Db, settlement: Settlement) {
  if (settlement.paid_at) throw new Refusal(409, 'Paid already');
  settlement.paid_at = db.clock.text();
  announceSettlement(db, settlement);
}

export function attachReceipt(db: Db, settlement: Settlement, file: Blob) {
  if (settlement.receipt) throw new Refusal(409, 'Has its receipt already');
  if (file.size > LARGEST_RECEIPT) throw new Refusal(413, 'Too large');
  if (!/^image\/|^application\/pdf$/.test(file.type)) throw refusal(422, 'file_type', 'file');
  settlement.receipt = { id: randomUUID(), file };
  announceSettlement(db, settlement);
}

/** Why a delivered part can't be paid yet. */
export function holdOf(db: Db, part: Part): SettlementHold | null {
  const claim = claimOn(db, part);
  return claim && isOpen(claim) ? 'claim' : part.invoice_number ? null : 'invoice';
}

const refunded = (claims: Claim[]) => sum(claims, ({ refund }) => refund ?? 0);

function announceSettlement(db: Db, { id, vendor_id, part_ids }: Settlement) {
  for (const partId of part_ids) signalStore(db, vendor_id, 'suborder', partId);
  signalStore(db, vendor_id, 'settlements', id);
  signalStaff(db, 'admin_settlements', vendor_id);
}
