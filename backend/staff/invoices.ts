/*
 * Gives staff the state of electronic invoicing, a searchable list of its documents, and the
 * actions that retry, rename, mail, reissue or issue them. Handlers find a voucher through
 * voucherFor, which checks the permission, leave the change to the books modules, and answer with
 * documentOf. A replaced voucher stays in the store with a replaced_by_id, so counts and some
 * filters have to leave it out.
 */
import type { DocumentRow } from '../../src/api/types/documentRow';
import type { DocumentSource } from '../../src/api/types/documentSource';
import type { DocumentStatus } from '../../src/api/types/documentStatus';
import type { ElectronicDocument } from '../../src/api/types/electronicDocument';
import { canReissue, canRename, canRetry, needsAttention, reissue, renameBuyer, retry } from '../books/corrections';
import { invoiceFee, invoiceOrder } from '../books/invoices';
import { openPoints } from '../books/issuer';
import { chargesOf } from '../books/memberships';
import { accessKeyOf, certificateProblem, environmentOf, isWaitingFor } from '../books/taxAuthority';
import { voucherFile } from '../books/voucherFile';
import { voucherDetails, mailVoucher, voucherView, type Voucher } from '../books/vouchers';
import { DAY } from '../clock';
import type { Db } from '../db';
import { found, need, paged, type Handlers } from '../handler';
import type { User } from '../people';
import { wordsOf } from '../words';

/**
 * Holds only what the voucher helpers use, so handlers with different bodies and queries can all
 * pass their context.
 */
type VoucherContext = { db: Db; user: User; path: { document_id: string } };

export const handlers: Handlers = {
  readInvoicingStatus({ db, user }) {
    need(user, 'invoices.read');
    // Replaced vouchers are left out, otherwise a rejected one would still be counted after its
    // replacement took over.
    const live = [...db.vouchers.values()].filter(({ replaced_by_id }) => !replaced_by_id);
    const count = (status: DocumentStatus) => live.filter((voucher) => voucher.status === status).length;
    // Vouchers come in the order they were stored, so the first one unanswered is the one that has
    // waited longest in the list, and its creation time is used as the start of the silence.
    const unanswered = live.filter((voucher) => isWaitingFor(voucher, 'unreachable'));
    return {
      mode: db.invoicing.mode,
      environment: environmentOf(db.invoicing.mode),
      certificate: certificateOf(db),
      certificate_problem: certificateProblem(db),
      issuing_online: openPoints(db, 'online').length > 0,
      pending: count('pending'),
      received: count('received'),
      authorized: count('authorized'),
      rejected: count('rejected'),
      attention: live.filter((voucher) => needsAttention(db, voucher)).length,
      sri_silent: unanswered[0] ? { waiting: unanswered.length, since: unanswered[0].created_at } : null,
    };
  },
  listInvoicingDocuments({ db, user, query }) {
    need(user, 'invoices.read');
    const { status, kind, order_id, membership_payment_id, search } = query;
    // Filters that are absent let everything through, and those present must all hold. Status,
    // order and payment filters hide replaced vouchers, in line with the counts above; searching
    // or filtering by kind alone still shows them.
    const fitting = [...db.vouchers.values()].filter(
      (one) =>
        (!status || (one.status === status && !one.replaced_by_id)) &&
        (!kind || one.kind === kind) &&
        [order_id, membership_payment_id].every((id) => !id || (one.for_id === id && !one.replaced_by_id)) &&
        (!search || matchesVoucher(db, one, search)),
    );
    const page = paged(fitting.reverse(), query);
    return { ...page, items: page.items.map((voucher) => rowOf(db, voucher)) };
  },
  readInvoicingDocument: (context) => documentOf(context.db, voucherFor(context, 'invoices.read')),
  downloadInvoicingDocument: (context) =>
    voucherFile(context.db, voucherFor(context, 'invoices.read'), context.path.file_format, context.query.layout),

  // retry already has the shape withVoucher expects, so it is passed as it is; the next two wrap
  // their calls to add something from the body.
  retryInvoicingDocument: (context) => withVoucher(context, retry),
  renameInvoicingBuyer: (context) => withVoucher(context, (db, voucher) => renameBuyer(db, voucher, context.body)),
  mailInvoicingDocument: (context) =>
    withVoucher(context, (db, voucher) => mailVoucher(db, voucher, context.body.email)),
  // Doesn't use withVoucher, because the answer must show the voucher that reissue returns and not
  // the one it was called with.
  reissueInvoicingDocument: (context) =>
    documentOf(context.db, reissue(context.db, voucherFor(context, 'invoices.manage'))),

  // An unknown order ends in found before any invoice is made. The fee handler below does the same
  // with its charge.
  issueOrderInvoice({ db, user, path, body }) {
    need(user, 'invoices.manage');
    return documentOf(db, invoiceOrder(db, found(db.orders.get(path.order_id)), body.billing));
  },
  issueFeeInvoice({ db, user, path }) {
    need(user, 'invoices.manage');
    return documentOf(db, invoiceFee(db, found(chargeOf(db, path.membership_payment_id))));
  },
};

function voucherFor({ db, user, path }: VoucherContext, permission: 'invoices.read' | 'invoices.manage') {
  need(user, permission);
  return found(db.vouchers.get(path.document_id));
}

/**
 * For changes made to the voucher in place: whatever change returns is ignored, and the answer is
 * built from the same voucher afterwards. If change throws, no answer is built.
 */
function withVoucher(context: VoucherContext, change: (db: Db, voucher: Voucher) => void) {
  const voucher = voucherFor(context, 'invoices.manage');
  change(context.db, voucher);
  return documentOf(context.db, voucher);
}

const chargeOf = (db: Db, id: string) => chargesOf(db).find((charge) => charge.id === id);

/** Searches numbers as a whole: split at the dashes, their groups would match too many vouchers. */
function matchesVoucher(db: Db, voucher: Voucher, search: string) {
  const { number, buyer } = voucher;
  // The number and access key are kept whole, while the buyer's id and name are split into words.
  // A voucher without a buyer name can be found as "Consumidor final".
  const text = [number, accessKeyOf(db, voucher), ...wordsOf(`${buyer.id ?? ''} ${buyer.name ?? 'Consumidor final'}`)];
  // Pieces made only of digits and dashes stay as typed; the rest go through wordsOf like the
  // buyer's name. Searching "001-002 ana" thus looks for "001-002" in one piece and for "ana"
  // separately.
  const wanted = search.split(/\s+/).flatMap((word) => (/^[\d-]+$/.test(word) ? [word] : wordsOf(word)));
  // Every piece must occur somewhere, though not all in the same text, and part of a word or
  // number is enough.
  return wanted.every((word) => text.some((one) => one.includes(word)));
}

function certificateOf(db: Db) {
  const { issuer, mode, certificate_until } = db.invoicing;
  // With these three problems there are no certificate details to show. Any other problem still
  // lets them through, and readInvoicingStatus reports it beside them.
  if (['off', 'missing', 'unreadable'].includes(certificateProblem(db) ?? '')) return null;
  // The start of validity isn't stored; it is counted back 730 days from the end.
  return {
    subject: issuer?.legal_name ?? 'Varelo',
    issuer: 'Autoridad de certificación de pruebas',
    serial: '5F3A09C1',
    valid_from: new Date(Date.parse(certificate_until) - 730 * DAY).toISOString(),
    valid_until: certificate_until,
    simulated: mode === 'simulated',
  };
}

/**
 * for_id points to an order, a counter sale or a membership charge, depending on the voucher's
 * source. All three are tried, and the lookups that miss give null, so no switch on the source is
 * needed.
 */
const rowOf = (db: Db, voucher: Voucher): DocumentRow => ({
  ...voucherView(db, voucher, 'staff'),
  source: voucher.source,
  order_number: db.orders.get(voucher.for_id)?.number ?? null,
  sale_number: db.counterSales.get(voucher.for_id)?.number ?? null,
  store_name: db.stores.get(chargeOf(db, voucher.for_id)?.vendor_id ?? '')?.name ?? null,
  created_at: voucher.created_at,
});

function documentOf(db: Db, voucher: Voucher): ElectronicDocument {
  const { source, for_id, credits, replaced_by_id } = voucher;
  // Gives the id only when the voucher's source is among those named, and null otherwise. A
  // voucher with source "return" gets order_id from for_id and return_request_id from its credits,
  // while counter_sale_id, membership_payment_id and counter_return_id are null.
  const only = (id: string | undefined, ...sources: DocumentSource[]) => (sources.includes(source) && id) || null;
  // The can_ flags tell the screen which actions to offer, and are worked out from the voucher's
  // state at the time of the answer.
  return {
    ...rowOf(db, voucher),
    ...voucherDetails(db, voucher),
    environment: environmentOf(voucher.mode),
    order_id: only(for_id, 'order', 'return'),
    counter_sale_id: only(for_id, 'sale'),
    membership_payment_id: only(for_id, 'fee'),
    return_request_id: only(credits?.return_id, 'return'),
    counter_return_id: only(credits?.return_id, 'counter_return'),
    attempts: voucher.attempts,
    retry_at: voucher.retry_at,
    replaced_by_id,
    replaced_by_number: db.vouchers.get(replaced_by_id ?? '')?.number ?? null,
    can_retry: canRetry(voucher),
    can_rename: canRename(voucher),
    can_mail: voucher.status === 'authorized',
    can_reissue: canReissue(voucher),
  };
}
