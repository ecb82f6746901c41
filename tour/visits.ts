/*
 * A table keyed by page pattern tells the tour who opens a page, which records fill its parameter
 * and how the backend changes beforehand. `visit` looks its page up here, treats a page that isn't
 * listed as an empty plan, and puts each id into the address in turn. It computes the ids once,
 * from the first backend it prepares, yet opens later records on newly prepared ones, so an id has
 * to exist again after each preparation. The helpers at the end pick a few records out of a
 * collection, so that each distinct state is opened once.
 */
import { invoiceFee } from '../backend/books/invoices';
import { chargeMembership } from '../backend/books/memberships';
import { settlementsOf } from '../backend/books/settlements';
import { rowsOf } from '../backend/books/sums';
import { keepCart } from '../backend/cart/cart';
import { openLink } from '../backend/cart/payLinks';
import { samples } from '../backend/catalogue/samples';
import type { Db } from '../backend/db';
import { fixedId } from '../backend/fixedId';
import { applicants } from '../backend/history/applicants';
import { pastChats } from '../backend/history/chats';
import { pastOrders } from '../backend/history/lucia';
import { sellers } from '../backend/history/town';
import { ownSamples } from '../backend/history/warehouse';
import { claimsAgainst } from '../backend/orders/claims';
import { ordersOf, statusOf } from '../backend/orders/order';
import { people, type Person, type User } from '../backend/people';
import { codeOf } from '../backend/rewards/referrals';
import { storeOf } from '../backend/vendor/storeOf';

export type Visitor = Person | 'guest';

/**
 * Every field is optional, but a page with a parameter needs `ids`: without them, or with an empty
 * list, `visit` complains and opens nothing. It also drops all ids after the eighth. `redirects`
 * silences the complaint about ending on another path; the controls of a page that was left aren't
 * explored either way.
 */
export type Visit = {
  /** The people who open it. By default somebody from its area, or else the customer. */
  as?: Visitor[];
  /** The values for `[id]`, `[slug]` or `[code]`: a record for each state that looks different. */
  ids?: (db: Db, user: User) => string[];
  /** Changes the backend before the app starts, so that the page isn't empty. */
  prepare?: (db: Db, user: User) => void;
  /** Without the "?". */
  query?: (db: Db, user: User) => string;
  /** Set when the page is meant to redirect its visitor. */
  redirects?: true;
};

const EVERY_SHOPPER: Visitor[] = ['guest', 'customer'];

/** Only pages that need a record or a certain person are listed here. The tour finds all others by itself. */
export const VISITS: Record<string, Visit> = {
  '/': { as: EVERY_SHOPPER },
  '/favorites': {
    as: EVERY_SHOPPER,
    // Without a user there is no id to file favourites under, so the guard leaves the backend as
    // it is.
    prepare: (db, user) => user && db.favourites.set(user.id, [samples.plain, samples.soldOut].map(fixedId)),
  },
  '/category/[slug]': { ids: (db) => firstOf(db.categories.values(), 'slug'), redirects: true },
  '/store/[slug]': { ids: () => ['panaderia-la-espiga', 'cafe-del-portal'] },
  '/product/[slug]': {
    as: EVERY_SHOPPER,
    ids: () => [samples.aDozenReviews, samples.coloursWithPhotos, samples.endsIn3Days, samples.soldOut],
  },

  '/cart': { as: EVERY_SHOPPER, prepare: fillCart },
  '/checkout': { as: ['customer', 'customerWithoutPhone'], prepare: fillCart },
  '/pay-link': {
    prepare(db, user) {
      fillCart(db, user);
      openLink(db, user, { payment_method: 'card', delivery_mode: 'pickup', is_immediate: true });
    },
  },

  '/orders': { as: EVERY_SHOPPER },
  '/orders/[id]': { ids: (db, user) => [...idsOf(oneOfEach(ordersOf(db, user), statusOf)), pastOrders.delivered] },

  '/messages': { as: [...EVERY_SHOPPER, 'courier'] },
  '/messages/[id]': {
    as: ['customer', 'vendor'],
    // Any role but vendor gets the second pair of chats, so another visitor added to `as` would
    // open the customer's.
    ids: (_, { role }) =>
      role === 'vendor' ? [pastChats.waiting, pastChats.erased] : [pastChats.support, pastChats.long],
  },

  '/profile': { as: [...EVERY_SHOPPER, 'customerOwingPolicies', 'vendor', 'courier', 'admin'] },
  '/profile/rewards': { as: ['customer', 'customerWithoutPhone', 'admin'] },
  '/invite/[code]': { as: [...EVERY_SHOPPER, 'vendor'], ids: () => [codeOf(people.customer)], redirects: true },
  '/sign-in': { as: ['guest'] },
  '/facebook-return': { as: ['guest'], redirects: true },
  '/agreement': { as: ['vendorOwingAgreement'] },
  '/change-password': { as: ['newCourier'] },

  '/admin/support/[id]': { ids: () => [pastChats.support, pastChats.erasedAtTheDesk] },
  '/admin/store-chats/[id]': { ids: () => [pastChats.waiting] },
  '/admin/products': { as: ['admin', 'catalogueReader'] },
  '/admin/products/[id]': { ids: () => [ownSamples.hidden, ownSamples.withoutVariants].map(fixedId) },
  '/admin/counter': { as: ['cashier'] },
  '/admin/counter/[id]': {
    // Sales without a return all yield undefined here, so together they add one id.
    ids: (db) => idsOf(oneOfEach(db.counterSales.values(), ({ returns }) => returns[0]?.named)),
  },

  '/admin/settlements/[id]': {
    // The negations reduce both fields to present or absent, so there are at most four groups:
    // "false false" is paid with a receipt, "true true" neither.
    ids: (db) => idsOf(oneOfEach(db.settlements.values(), ({ paid_at, receipt }) => `${!paid_at} ${!receipt}`)),
  },
  '/admin/settlements/pending/[id]': { ids: () => [sellers.bakery] },
  '/admin/vendors/[id]': { ids: () => [applicants.bare, applicants.doubtful, applicants.suspended, sellers.pharmacy] },

  '/admin/invoices/[id]': {
    // Kind, status and replacement can combine into more than eight groups; `visit` then opens
    // those whose first voucher comes earliest in the map.
    ids: (db) =>
      idsOf(
        oneOfEach(db.vouchers.values(), ({ kind, status, replaced_by_id }) => `${kind} ${status} ${!replaced_by_id}`),
      ),
  },

  '/vendor/suborders/[id]': {
    // The page is addressed by the id of the row's part, which `idsOf` can't reach. Rows are
    // grouped by status and by whether the order has a courier.
    ids: (db, user) =>
      oneOfEach(rowsOf(db, user.vendor_id), ({ status, order }) => `${status} ${!order.courier_id}`).map(
        ({ part }) => part.id,
      ),
  },
  '/vendor/returns/[id]': { ids: (db, user) => idsOf(claimsAgainst(db, user.vendor_id).slice(0, 1)) },
  '/admin/orders/[id]': { ids: (db) => idsOf(oneOfEach([...db.orders.values()], statusOf)) },
  '/admin/returns/[id]': { ids: (db) => idsOf(oneOfEach([...db.returns.values()], ({ status }) => status)) },
  '/admin/routes/[id]': { ids: (db) => idsOf([...db.routes.values()].slice(0, 1)) },
  '/vendor/settlements/[id]': {
    ids: (db, user) =>
      idsOf(oneOfEach(settlementsOf(db, user.vendor_id), ({ paid_at, receipt }) => `${!paid_at} ${!receipt}`)),
  },
  '/vendor/membership': {
    as: ['vendor', 'vendorWithoutProducts'],
    // Only the first visitor is charged; the one without products sees an unchanged backend. The
    // membership is charged first, as its result is what gets invoiced.
    prepare: (db, user) =>
      user.id === people.vendor.id && invoiceFee(db, chargeMembership(db, storeOf(db, user), 'paid')),
  },
  '/vendor/apply': { as: ['guest', 'vendorWithoutStore', 'vendor'] },
};

/** An ordinary product, one with an offer, and one of the closed store. */
function fillCart(db: Db, user: User) {
  const slugs: string[] = [samples.plain, samples.endsIn23Hours, samples.fromTheClosedStore];
  // A slug that matches no product is skipped silently, which leaves a smaller cart. The products
  // keep the order of the backend's map, not that of the list.
  const products = [...db.products.values()].filter(({ slug }) => slugs.includes(slug));
  // Three matches give three entries, each the id of a first variant with the number 2. A product
  // without variants would throw here.
  keepCart(db, user, new Map(products.map(({ variants }) => [variants[0]!.id, 2])));
}

/** The first record for each value of `sortOf`. */
function oneOfEach<Item>(records: Iterable<Item>, sortOf: (record: Item) => unknown) {
  // A Map keeps insertion order, so the result follows the first appearance of each sort. It
  // compares objects by identity, which is why callers join several fields into a string.
  const sorts = new Map<unknown, Item>();
  // For the statuses paid, sent, paid, the first two records are kept. `sortOf` runs twice for a
  // record that is kept, so it must return the same value both times.
  for (const record of records) if (!sorts.has(sortOf(record))) sorts.set(sortOf(record), record);
  return [...sorts.values()];
}

const idsOf = (records: { id: string }[]) => records.map(({ id }) => id);

/**
 * Returns a list of one value, or an empty one if there are no records, which `visit` then
 * reports. The spread is needed because a map's iterator can't be sliced.
 */
const firstOf = <Key extends string>(records: Iterable<Record<Key, string>>, key: Key) =>
  [...records].slice(0, 1).map((record) => record[key]);
