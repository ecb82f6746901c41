import type { Billing } from '../../src/api/types/billing';
import type { Db } from '../db';
import { Refusal, refusal } from '../handler';
import { checkBilling } from '../orders/billing';
import { recordEvent, statusOf, totalsOf, type PlacedOrder } from '../orders/order';
import { paidItems, type PaidItem } from '../orders/payment';
import { openPoints } from './issuer';
import { announceMembership, chargesOf, type Charge } from './memberships';
import { signalStaff } from './signals';
import { standardVat } from './terms';
import { linesFor, type VoucherLine } from './voucherLines';
import { buyerOf, checkIssuing, issuingProblem, invoiceOf, issue, namesBuyer } from './vouchers';

export const invoiceNumberOf = (db: Db, thing: PlacedOrder | Charge) =>
  invoiceOf(db, thing)?.number ?? thing.invoice_by_hand;

export const canInvoiceOrder = (db: Db, order: PlacedOrder) =>
  statusOf(order) === 'delivered' && !invoiceNumberOf(db, order);

const canInvoiceFee = (db: Db, charge: Charge) => charge.outcome === 'paid' && !invoiceNumberOf(db, charge);

/** If no invoice can be issued now, the staff issue it later. */
export function invoiceOnArrival(db: Db, order: PlacedOrder) {
  if (issuesOnline(db)) issueFor(db, order, order.billing);
}

export function invoiceOrder(db: Db, order: PlacedOrder, billing = order.billing) {
  checkIssuingOnline(db, canInvoiceOrder(db, order));
  checkBilling(db, billing, totalsOf(order).total, 'final_consumer_cap');
  return issueFor(db, order, billing);
}

export function invoiceFee(db: Db, charge: Charge) {
  checkIssuingOnline(db, canInvoiceFee(db, charge));
  const { id, name, ruc } = db.stores.get(charge.vendor_id)!;
  if (!ruc) throw refusal(409, 'no_ruc');
  const owner = [...db.users.values()].find(({ vendor_id }) => vendor_id === id);
  return issue(db, {
    source: 'fee',
    for_id: charge.id,
    point_id: onlinePoint(db),
    buyer: buyerOf({ kind: 'ruc', number: ruc, name }, owner?.email ?? null),
    lines: [service(db, 'MEMBRESIA', `Membresía ${db.plan.name}`, charge.amount)],
    payments: { card: charge.amount },
    credits: null,
  });
}

/** Issues a credit note for a claim's refund, if the order's invoice names its buyer. */
export function creditOrder(db: Db, order: PlacedOrder, claim: { id: string; reason: string; items: PaidItem[] }) {
  const invoice = invoiceOf(db, order);
  if (!namesBuyer(invoice) || !issuesOnline(db)) return;
  issue(db, {
    source: 'return',
    for_id: order.id,
    point_id: onlinePoint(db),
    buyer: { ...invoice.buyer },
    lines: linesFor(claim.items),
    payments: {},
    credits: { return_id: claim.id, reason: claim.reason, invoice_id: invoice.id },
  });
}

/** Records the number of an invoice that was made outside the app. */
export function recordOrderInvoice(db: Db, order: PlacedOrder, number: string) {
  record(db, order, canInvoiceOrder(db, order), number);
  recordEvent(db, order, `Factura ${number}`);
}

export function recordFeeInvoice(db: Db, charge: Charge, number: string) {
  record(db, charge, canInvoiceFee(db, charge), number);
  announceMembership(db, charge.vendor_id);
}

function record(db: Db, thing: PlacedOrder | Charge, isOwed: boolean, number: string) {
  if (!isOwed) throw new Refusal(409, 'Owes no invoice');
  const taken =
    [...db.orders.values(), ...chargesOf(db)].some(({ invoice_by_hand }) => invoice_by_hand === number) ||
    [...db.vouchers.values()].some((voucher) => voucher.kind === 'invoice' && voucher.number === number);
  if (taken) throw new Refusal(409, 'The number is taken');
  thing.invoice_by_hand = number;
  signalStaff(db, 'admin_invoices', thing.id);
}

function issueFor(db: Db, order: PlacedOrder, billing: Billing) {
  const { shipping, total } = totalsOf(order);
  const { cash, transfer } = order.taken;
  return issue(db, {
    source: 'order',
    for_id: order.id,
    point_id: onlinePoint(db),
    buyer: buyerOf(billing, order.paid_by?.email ?? db.users.get(order.user_id)?.email ?? null),
    lines: [...linesFor(paidItems(order)), ...(shipping ? [service(db, 'ENVIO', 'Envío', shipping)] : [])],
    payments: order.method === 'card' ? { card: total } : { ...(cash && { cash }), ...(transfer && { transfer }) },
    credits: null,
  });
}

export function checkIssuingOnline(db: Db, isOwed = true) {
  checkIssuing(db);
  if (!issuesOnline(db)) throw refusal(409, 'no_online_point');
  if (!isOwed) throw refusal(409, 'cannot_issue');
}

const issuesOnline = (db: Db) => !issuingProblem(db) && openPoints(db, 'online').length > 0;

export const onlinePoint = (db: Db) => openPoints(db, 'online')[0]!.id;

function service(db: Db, code: string, description: string, price: number): VoucherLine {
  const { percent, kind } = standardVat(db);
  return { code, description, quantity: 1, price, off: 0, vat: { percent, kind } };
}
