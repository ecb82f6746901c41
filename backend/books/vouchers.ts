import { randomUUID } from 'node:crypto';

import type { Billing } from '../../src/api/types/billing';
import type { BillingKind } from '../../src/api/types/billingKind';
import type { DocumentKind } from '../../src/api/types/documentKind';
import type { DocumentSource } from '../../src/api/types/documentSource';
import type { DocumentStatus } from '../../src/api/types/documentStatus';
import type { Issuer } from '../../src/api/types/issuer';
import type { MailProblem } from '../../src/api/types/mailProblem';
import type { PaymentChannel } from '../../src/api/types/paymentChannel';
import type { SriMessage } from '../../src/api/types/sriMessage';
import type { SriMode } from '../../src/api/types/sriMode';
import type { Voucher as VoucherRecord } from '../../src/api/types/voucher';
import type { Db } from '../db';
import { Refusal, refusal } from '../handler';
import { amount } from '../money';
import { announce } from '../orders/order';
import { dayIn, zoneOf } from '../zone';
import { takeNumber } from './issuer';
import { announceMembership, chargesOf } from './memberships';
import { signalStaff } from './signals';
import {
  accessKeyOf,
  sendingProblem,
  mailProblemOf,
  rejectionMessages,
  ownMessage,
  schemaRefuses,
} from './taxAuthority';
import { figuresOf, documentLineView, type VoucherLine } from './voucherLines';

type Buyer = { kind: BillingKind; id: string | null; name: string | null; email: string | null };

type Draft = {
  source: DocumentSource;
  /** The id of the order, counter sale or membership charge. */
  for_id: string;
  point_id: string;
  buyer: Buyer;
  lines: VoucherLine[];
  payments: Partial<Record<PaymentChannel, number>>;
  /** For a credit note: the claim or counter return, the reason, and the invoice that it modifies. */
  credits: { return_id: string; reason: string; invoice_id: string } | null;
};

export type Voucher = Draft & {
  id: string;
  kind: DocumentKind;
  number: string;
  /** The issuer and the mode when it was numbered. */
  issuer: Issuer;
  mode: SriMode;
  created_at: string;
  status: DocumentStatus;
  authorized_at: string | null;
  mailed_at: string | null;
  mail_problem: MailProblem | null;
  messages: SriMessage[];
  attempts: number;
  retry_at: string | null;
  /** Set when it is voided. */
  replaced_by_id: string | null;
};

const STEP = 1000;
const LONGEST_PAUSE = 30 * STEP;

export const tables = () => ({ vouchers: new Map<string, Voucher>() });

/** The invoice and credit notes of an order, a sale or a charge, without voided ones. */
export const vouchersOf = (db: Db, { id }: { id: string }) =>
  [...db.vouchers.values()].filter(({ for_id, replaced_by_id }) => for_id === id && !replaced_by_id);

export const invoiceOf = (db: Db, thing: { id: string }) => vouchersOf(db, thing).find(({ credits }) => !credits);

/** The credit note of a claim or of a counter return. */
export const creditNoteOf = (db: Db, { id }: { id: string }) =>
  [...db.vouchers.values()].find(({ credits, replaced_by_id }) => credits?.return_id === id && !replaced_by_id);

export const namesBuyer = (invoice?: Voucher): invoice is Voucher =>
  !!invoice && invoice.buyer.kind !== 'final_consumer';

export const buyerOf = ({ kind = 'final_consumer', number, name }: Billing, email: string | null): Buyer =>
  kind === 'final_consumer'
    ? { kind, id: null, name: null, email }
    : { kind, id: number ?? null, name: name ?? null, email };

/** Why no voucher can be issued at all, as the type of a refusal. */
export const issuingProblem = (db: Db) =>
  db.invoicing.mode === 'off' ? 'invoicing_off' : !db.invoicing.issuer ? 'no_issuer' : null;

export function checkIssuing(db: Db) {
  const cause = issuingProblem(db);
  if (cause) throw refusal(409, cause);
}

/** Numbers a voucher and sends it to the tax authority. */
export function issue(db: Db, draft: Draft) {
  const kind = draft.credits ? 'credit_note' : 'invoice';
  const voucher: Voucher = {
    id: randomUUID(),
    kind,
    number: takeNumber(db, draft.point_id, kind),
    issuer: db.invoicing.issuer!,
    mode: db.invoicing.mode,
    created_at: db.clock.text(),
    status: 'pending',
    authorized_at: null,
    mailed_at: null,
    mail_problem: null,
    messages: [],
    attempts: 0,
    retry_at: null,
    replaced_by_id: null,
    ...draft,
  };
  db.vouchers.set(voucher.id, voucher);
  submit(db, voucher);
  return voucher;
}

export function submit(db: Db, voucher: Voucher) {
  Object.assign(voucher, { status: 'pending', messages: [] });
  announceVoucher(db, voucher);
  schedule(db, voucher, STEP, send);
}

function schedule(db: Db, voucher: Voucher, pause: number, step: (db: Db, voucher: Voucher) => void) {
  db.clock.after(pause, () => {
    step(db, voucher);
    announceVoucher(db, voucher);
  });
}

/** Sends a voucher, and tries again later if it can't be sent now. After a change of mode it isn't tried again. */
function send(db: Db, voucher: Voucher) {
  const hold = sendingProblem(db, voucher);
  Object.assign(voucher, { attempts: voucher.attempts + 1, retry_at: null, messages: hold ? [ownMessage(hold)] : [] });
  if (hold === 'mode') return;
  if (hold) {
    const pause = Math.min(2 * voucher.attempts * STEP, LONGEST_PAUSE);
    voucher.retry_at = db.clock.text(pause);
    schedule(db, voucher, pause, send);
  } else if (schemaRefuses(voucher)) Object.assign(voucher, { status: 'rejected', messages: [ownMessage('schema')] });
  else {
    voucher.status = 'received';
    schedule(db, voucher, STEP, receiveVerdict);
  }
}

function receiveVerdict(db: Db, voucher: Voucher) {
  voucher.messages = rejectionMessages(voucher);
  voucher.status = voucher.messages.length ? 'rejected' : 'authorized';
  if (voucher.status === 'rejected') return;
  voucher.authorized_at = db.clock.text();
  if (voucher.buyer.email) mail(db, voucher);
}

/** Mails a voucher again. A new address replaces the buyer's. */
export function mailVoucher(db: Db, voucher: Voucher, to?: string | null) {
  const email = to ?? voucher.buyer.email;
  if (voucher.status !== 'authorized') throw new Refusal(409, 'Not authorized yet');
  if (!email) throw new Refusal(422, 'No address to mail it to');
  if (db.invoicing.mail_server === 'missing') throw new Refusal(503, 'No mail server');
  voucher.buyer.email = email;
  mail(db, voucher);
  announceVoucher(db, voucher);
  if (voucher.mail_problem) throw refusal(409, 'mail_failed');
}

function mail(db: Db, voucher: Voucher) {
  voucher.mail_problem = mailProblemOf(db, voucher);
  if (!voucher.mail_problem) voucher.mailed_at = db.clock.text();
}

/** Signals a voucher's change to the invoicing staff, and to everybody who sees its order, sale or membership. */
export function announceVoucher(db: Db, { id, source, for_id }: Voucher) {
  signalStaff(db, 'admin_invoices', id);
  if (source === 'order' || source === 'return') announce(db, db.orders.get(for_id)!);
  else if (source === 'fee') announceMembership(db, chargesOf(db).find((charge) => charge.id === for_id)!.vendor_id);
  else signalStaff(db, 'counter_sale', for_id);
}

/** The tax authority's messages are for the staff only. */
export const voucherView = (db: Db, voucher: Voucher, reader: 'buyer' | 'staff'): VoucherRecord => ({
  electronic_document_id: voucher.id,
  kind: voucher.kind,
  number: voucher.number,
  status: voucher.status,
  voided: !!voucher.replaced_by_id,
  issued_on: dayIn(zoneOf(db), Date.parse(voucher.created_at)),
  currency: db.shop.currency,
  total: amount(figuresOf(voucher).total),
  authorized_at: voucher.authorized_at,
  simulated: voucher.mode === 'simulated',
  buyer_kind: voucher.buyer.kind,
  buyer_id: voucher.buyer.id,
  buyer_name: voucher.buyer.name,
  buyer_email: voucher.buyer.email,
  mailed_at: voucher.mailed_at,
  mail_problem: voucher.mail_problem,
  messages: reader === 'staff' ? voucher.messages : [],
});

/** The details of a voucher that `voucherView` leaves out. */
export function voucherDetails(db: Db, voucher: Voucher) {
  const { subtotal, discount, vat } = figuresOf(voucher);
  return {
    access_key: accessKeyOf(db, voucher),
    subtotal: amount(subtotal),
    discount: amount(discount),
    vat: amount(vat),
    reason: voucher.credits?.reason ?? null,
    modified_number: voucher.credits && db.vouchers.get(voucher.credits.invoice_id)!.number,
    lines: voucher.lines.map(documentLineView),
    payments: Object.entries(voucher.payments).map(([channel, paid]) => ({
      channel: channel as PaymentChannel,
      amount: amount(paid),
    })),
  };
}
