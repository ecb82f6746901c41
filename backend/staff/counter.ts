/*
 * Runs the shop counter for staff: finding variants on the shelf, ringing up sales, taking goods
 * back, and mailing or downloading the invoices and credit notes that follow. The selling rules
 * live in the books modules; these handlers check the permission, find the sale and shape the
 * answer. Handlers that start from one sale go through saleFor, and most answer with saleView,
 * built after the change so that it reflects the sale's new state.
 */
import type { CounterSale as SaleRecord } from '../../src/api/types/counterSale';
import type { CounterSaleSummary } from '../../src/api/types/counterSaleSummary';
import type { CounterVariant } from '../../src/api/types/counterVariant';
import { type CounterSale, counterShelf, returnedOf, ringUp, takeBack } from '../books/counter';
import { openPoints, pointOf } from '../books/issuer';
import { vatOf } from '../books/terms';
import { voucherFile } from '../books/voucherFile';
import { creditNoteOf, invoiceOf, mailVoucher, voucherView, type Voucher } from '../books/vouchers';
import { priceOf } from '../catalogue/products';
import type { Db } from '../db';
import { found, need, paged, type Handlers } from '../handler';
import { amount } from '../money';
import { type Goods, priceOf as priceOfGoods } from '../orders/order';
import type { User } from '../people';
import { countMatches, wordsOf } from '../words';

const MOST_FOUND = 20;

export const handlers: Handlers = {
  listCounterPoints({ db, user }) {
    need(user, 'counter.sell');
    return openPoints(db, 'counter').map(({ id, number, establishment: { name, address } }) => ({
      emission_point_id: id,
      number,
      establishment_name: name,
      address,
    }));
  },
  findCounterVariants({ query: { q }, db, user }) {
    const shelf = shelfFor(db, user);
    // SKUs are compared in upper case on both sides, so staff can type them either way.
    const code = q.toUpperCase();
    const words = wordsOf(q);
    const exact = shelf.filter(({ sku }) => sku?.toUpperCase() === code);
    // A variant is alike when its SKU starts with the text or when its names match all the words.
    // The length test matters: with no words the count would be 0 of 0, and the whole shelf would
    // match.
    const alike = shelf.filter(
      ({ sku, product_name, variant_name }) =>
        sku?.toUpperCase().startsWith(code) ||
        (words.length > 0 && countMatches(words, `${product_name} ${variant_name}`) === words.length),
    );
    // A set keeps the first place of each entry, so exact SKU matches stay on top and aren't
    // repeated among the alike ones. Cutting to the limit comes last and can't push them out.
    return [...new Set([...exact, ...alike])].slice(0, MOST_FOUND);
  },
  readCounterShelf: ({ query, db, user }) =>
    shelfFor(db, user).filter(({ variant_id }) => query.variant_id.includes(variant_id)),

  ringUpCounterSale({ body, db, user }) {
    need(user, 'counter.sell');
    return saleView(db, ringUp(db, user, body));
  },
  listCounterSales({ query, db, user }) {
    need(user, 'counter.sell');
    // A map iterates in the order of insertion, so reversing the copy puts the latest sales first.
    const page = paged([...db.counterSales.values()].reverse(), query);
    return { ...page, items: page.items.map((sale) => summaryOf(db, sale)) };
  },
  readCounterSale: ({ path, db, user }) => saleView(db, saleFor(db, user, path)),
  takeBackCounterSale({ path, body, db, user }) {
    const sale = saleFor(db, user, path);
    takeBack(db, user, sale, body);
    return saleView(db, sale);
  },

  mailCounterInvoice({ path, body, db, user }) {
    const sale = saleFor(db, user, path);
    // A sale without an invoice ends in found, before anything is mailed.
    mailVoucher(db, found(invoiceOf(db, sale)), body.email);
    return saleView(db, sale);
  },
  mailCounterCreditNote({ path, body, db, user }) {
    const sale = saleFor(db, user, path);
    // Only this sale's returns are searched, so a return id that belongs to another sale isn't
    // found.
    mailVoucher(db, creditNoteAmong(db, [sale], path), body.email);
    return saleView(db, sale);
  },
  downloadCounterInvoice: ({ path, query, db, user }) =>
    voucherFile(db, found(invoiceOf(db, saleFor(db, user, path))), path.file_format, query.layout),
  downloadCounterCreditNote({ path, query, db, user }) {
    // Checked here directly, since this route names a return and no sale, and so never passes
    // through saleFor. All sales are searched for the return instead.
    need(user, 'counter.sell');
    return voucherFile(db, creditNoteAmong(db, [...db.counterSales.values()], path), path.file_format, query.layout);
  },
};

function saleFor(db: Db, user: User, { counter_sale_id }: { counter_sale_id: string }) {
  need(user, 'counter.sell');
  return found(db.counterSales.get(counter_sale_id));
}

/** Only credit notes of counter returns, not those of customers' claims. */
function creditNoteAmong(db: Db, sales: CounterSale[], { counter_return_id }: { counter_return_id: string }) {
  // Returns are kept inside their sales, so they are flattened before the search. An unknown
  // return and a return without a credit note both end in found.
  const taken = sales.flatMap(({ returns }) => returns).find(({ id }) => id === counter_return_id);
  return found(creditNoteOf(db, found(taken)));
}

/**
 * The permission check sits here so that the search and the shelf reading share it. Prices are
 * those valid at the moment of the call, so an open screen can show an older price than the next
 * reading.
 */
function shelfFor(db: Db, user: User): CounterVariant[] {
  need(user, 'counter.sell');
  return counterShelf(db).map(({ product, variant }) => ({
    variant_id: variant.id,
    product_name: product.name,
    variant_name: variant.name,
    sku: variant.sku,
    price: amount(priceOf(variant, db.clock.now()).price),
    currency: db.shop.currency,
    stock: variant.stock,
    vat_percentage: String(vatOf(db, product).percent),
    vat_kind: vatOf(db, product).kind,
  }));
}

/**
 * The total adds up the lines sold. Returns aren't subtracted here; saleView lists them with
 * totals of their own.
 */
const summaryOf = (db: Db, sale: CounterSale): CounterSaleSummary => ({
  counter_sale_id: sale.id,
  number: sale.number,
  created_at: sale.created_at,
  currency: db.shop.currency,
  total: amount(priceOfGoods(sale.lines)),
  point: pointOf(db, sale.point_id).number,
  document: documentView(db, invoiceOf(db, sale)),
});

/**
 * Extends the summary with payments, lines and returns. Each sold line also tells how much of it
 * has been returned, while each return carries its own lines and its credit note, if there is one.
 */
const saleView = (db: Db, sale: CounterSale): SaleRecord => ({
  ...summaryOf(db, sale),
  cash: amount(sale.paid.cash),
  credit_card: amount(sale.paid.credit_card),
  debit_card: amount(sale.paid.debit_card),
  transfer: amount(sale.paid.transfer),
  lines: sale.lines.map((line) => ({
    ...lineView(line),
    counter_sale_item_id: line.id,
    unit_price: amount(line.price),
    returned: returnedOf(sale, line),
  })),
  returns: sale.returns.map((taken) => ({
    counter_return_id: taken.id,
    number: taken.number,
    created_at: taken.created_at,
    reason: taken.reason,
    currency: db.shop.currency,
    total: amount(priceOfGoods(taken.lines)),
    lines: taken.lines.map(lineView),
    document: documentView(db, creditNoteOf(db, taken)),
  })),
});

/**
 * Used for sold and returned lines alike, as both have these four fields. Three units at 2.50 give
 * a line total of 7.50.
 */
const lineView = ({ product_name, variant_name, quantity, price }: Goods) => ({
  product_name,
  variant_name,
  quantity,
  line_total: amount(price * quantity),
});

/**
 * A sale or return may have no voucher, which the answer shows as null.
 */
const documentView = (db: Db, voucher: Voucher | undefined) => (voucher ? voucherView(db, voucher, 'staff') : null);
