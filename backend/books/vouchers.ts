import { randomUUID } from 'node:crypto';

import type { Billing } from '../../src/api/types/billing';
import type { BillingKind } from '../../src/api/types/billingKind';
import type { DocumentKind } from '../../src/api/types/documentKind';
import type { DocumentSource } from '../../src/api/types/documentSource';
import type { DocumentStatus } from '../../src/api/types/documentStatus';
import type { MailProblem } from '../../src/api/types/mailProblem';
import type { PaymentChannel } from '../../src/api/types/paymentChannel';
import type { SriMessage } from '../../src/api/types/sriMessage';
import type { Voucher as VoucherRecord } from '../../src/api/types/voucher';
import type { Db } from '../db';
import { Refusal, refusal } from '../handler';
import { amount } from '../money';
import { announce } from '../orders/order';
import { dayIn, zoneOf } from '../zone';
import { takeNumber } from './issuer';
import { announceMembership, chargesOf } from './memberships';
import { tellStaff } from './tell';
import { figuresOf, type VoucherLine } from './voucherLines';

type Buyer = { kind: BillingKind; id: string | null; name: string | null; email: string | null };

type Draft = {
  source: DocumentSource;
  /** The order, the counter sale or the membership's charge. */
  for_id: string;
  point_id: string;
  buyer: Buyer;
  lines: VoucherLine[];
  payments: Partial<Record<PaymentChannel, number>>;
  /** On a credit note: the claim or the counter's return, why, and the invoice that it modifies. */
  credits: { return_id: string; reason: string; invoice_id: string } | null;
};

export type Voucher = Draft & {
  id: string;
  kind: DocumentKind;
  number: string;
  created_at: string;
  status: DocumentStatus;
  authorized_at: string | null;
  mailed_at: string | null;
  mail_problem: MailProblem | null;
  messages: SriMessage[];
  /** Set once it is voided. */
  replaced_by_id: string | null;
};

const STEP = 1000;

export const tables = () => ({ vouchers: new Map<string, Voucher>() });

/** The invoice and the credit notes of an order, a sale or a charge, without what was voided. */
export const vouchersOf = (db: Db, { id }: { id: string }) =>
  [...db.vouchers.values()].filter(({ for_id, replaced_by_id }) => for_id === id && !replaced_by_id);

export const invoiceOf = (db: Db, thing: { id: string }) => vouchersOf(db, thing).find(({ credits }) => !credits);

/** Of a claim, or of a return at the counter. */
export const creditNoteOf = (db: Db, { id }: { id: string }) =>
  [...db.vouchers.values()].find(({ credits, replaced_by_id }) => credits?.return_id === id && !replaced_by_id);

export const namesBuyer = (invoice?: Voucher): invoice is Voucher =>
  !!invoice && invoice.buyer.kind !== 'final_consumer';

export const buyerOf = ({ kind = 'final_consumer', number, name }: Billing, email: string | null): Buyer =>
  kind === 'final_consumer'
    ? { kind, id: null, name: null, email }
    : { kind, id: number ?? null, name: name ?? null, email };

/** Why nothing can be issued at any point, as the type of a refusal. */
export const hindrance = (db: Db) => (!db.shop.invoicing ? 'invoicing_off' : !db.invoicing.issuer ? 'no_issuer' : null);

export function checkIssuing(db: Db) {
  const cause = hindrance(db);
  if (cause) throw refusal(409, cause);
}

/** Gives it the next number of its series, and sends it off. */
export function issue(db: Db, draft: Draft) {
  const kind = draft.credits ? 'credit_note' : 'invoice';
  const voucher: Voucher = {
    id: randomUUID(),
    kind,
    number: takeNumber(db, draft.point_id, kind),
    created_at: db.clock.text(),
    status: 'pending',
    authorized_at: null,
    mailed_at: null,
    mail_problem: null,
    messages: [],
    replaced_by_id: null,
    ...draft,
  };
  db.vouchers.set(voucher.id, voucher);
  goOn(db, voucher);
  return voucher;
}

function goOn(db: Db, voucher: Voucher) {
  announceVoucher(db, voucher);
  if (voucher.status !== 'authorized') db.clock.after(STEP, () => step(db, voucher));
}

/** The tax authority, played: it takes a voucher in, and then authorises it. */
function step(db: Db, voucher: Voucher) {
  if (voucher.replaced_by_id || !['pending', 'received'].includes(voucher.status)) return;
  if (voucher.status === 'pending') voucher.status = 'received';
  else {
    Object.assign(voucher, { status: 'authorized', authorized_at: db.clock.text() });
    if (voucher.buyer.email) mail(db, voucher);
  }
  goOn(db, voucher);
}

/** Mails it once more, to its buyer or to another address, which becomes the buyer's. */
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
  voucher.mail_problem = ({ working: null, failing: 'failed', missing: 'no_server' } as const)[
    db.invoicing.mail_server
  ];
  if (!voucher.mail_problem) voucher.mailed_at = db.clock.text();
}

/** Tells the invoicing desk, and whoever reads what it was issued for. */
export function announceVoucher(db: Db, { id, source, for_id }: Voucher) {
  tellStaff(db, 'admin_invoices', id);
  if (source === 'order' || source === 'return') announce(db, db.orders.get(for_id)!);
  else if (source === 'fee') announceMembership(db, chargesOf(db).find((charge) => charge.id === for_id)!.vendor_id);
  else tellStaff(db, 'counter_sale', for_id);
}

/** The short form; what the tax authority said is not for its buyer. */
export const shownVoucher = (db: Db, voucher: Voucher, reader: 'buyer' | 'staff'): VoucherRecord => ({
  electronic_document_id: voucher.id,
  kind: voucher.kind,
  number: voucher.number,
  status: voucher.status,
  voided: !!voucher.replaced_by_id,
  issued_on: dayIn(zoneOf(db), Date.parse(voucher.created_at)),
  currency: db.shop.currency,
  total: amount(figuresOf(voucher).total),
  authorized_at: voucher.authorized_at,
  simulated: true,
  buyer_kind: voucher.buyer.kind,
  buyer_id: voucher.buyer.id,
  buyer_name: voucher.buyer.name,
  buyer_email: voucher.buyer.email,
  mailed_at: voucher.mailed_at,
  mail_problem: voucher.mail_problem,
  messages: reader === 'staff' ? voucher.messages : [],
});
