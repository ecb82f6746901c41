import type { Permission } from '../../src/api/types/permission';
import { recordFeeInvoice } from '../books/invoices';
import { announceMembership, chargeMembership, chargesOf, endMembership } from '../books/memberships';
import { signalStore } from '../books/signals';
import type { Store } from '../catalogue/stores';
import type { Db } from '../db';
import { type Asked, found, type Handlers, need, paged, refusal } from '../handler';
import { cents } from '../money';
import type { User } from '../people';
import { announceApplication, decide, applicationView } from '../vendor/applications';
import { membershipView, planView } from '../vendor/membership';
import { matchesSearch } from '../words';
import { registered } from './registry';

type AboutAStore = Asked & { user: User; path: { vendor_id: string } };

export const handlers: Handlers = {
  listAdminVendors({ db, user, query }) {
    need(user, 'vendors.read');
    const rows = vendorsIn(db)
      .filter(({ status }) => !query.status || status === query.status)
      .filter(({ name, ruc }) => matchesSearch(query.search, `${name} ${ruc ?? ''}`))
      .map((store) => summaryOf(db, store))
      .toSorted((one, other) => other.created_at.localeCompare(one.created_at));
    return paged(rows, query);
  },
  getAdminVendor: (asked) => applicationView(asked.db, storeFor(asked, 'vendors.read')),
  decideAdminVendor: (asked) => applicationAfter(asked, (store) => decide(asked.db, store, asked.user, asked.body)),
  setAdminVendorMargin: (asked) =>
    applicationAfter(asked, (store) => {
      const { commission_pct: margin } = asked.body;
      if (Number(margin) > 100) throw refusal(422, 'less_than_equal', 'commission_pct');
      store.margin = margin === null ? null : Number(margin);
      announceMembership(asked.db, store.id);
    }),

  readAdminVendorRegistry: (asked) => registered(storeFor(asked, 'vendors.read')),
  adoptAdminVendorRegistryName: (asked) =>
    applicationAfter(asked, (store) => {
      store.name = registered(store).registered_name;
      announceApplication(asked.db, store);
    }),

  readAdminVendorMembership: (asked) => membershipView(asked.db, storeFor(asked, 'vendors.read'), 'staff'),
  giveAdminVendorMembership: (asked) =>
    membershipAfter(asked, 'vendors.decide', (store) => chargeMembership(asked.db, store, 'given')),
  endAdminVendorMembership: (asked) =>
    membershipAfter(asked, 'vendors.decide', (store) => endMembership(asked.db, store)),
  recordAdminMembershipInvoice: (asked) =>
    membershipAfter(asked, 'settlements.manage', (store) => {
      const charge = found(chargesOf(asked.db, store).find(({ id }) => id === asked.path.payment_id));
      recordFeeInvoice(asked.db, charge, asked.body.invoice_number);
    }),

  readAdminMembershipPlan({ db, user }) {
    need(user, 'vendors.read');
    return planView(db);
  },
  setAdminMembershipPlan({ db, user, body }) {
    need(user, 'settings.manage');
    db.plan.price = cents(body.price);
    for (const { id } of vendorsIn(db)) signalStore(db, id, 'vendor_membership', id);
    return planView(db);
  },
};

/** All stores but the marketplace's own, which has no application. */
const vendorsIn = (db: Db) => [...db.stores.values()].filter(({ is_platform }) => !is_platform);

function storeFor({ db, user, path }: AboutAStore, permission: Permission) {
  need(user, permission);
  return found(vendorsIn(db).find(({ id }) => id === path.vendor_id));
}

function applicationAfter(asked: AboutAStore, change: (store: Store) => void) {
  const store = storeFor(asked, 'vendors.decide');
  change(store);
  return applicationView(asked.db, store);
}

function membershipAfter(asked: AboutAStore, permission: Permission, change: (store: Store) => void) {
  const store = storeFor(asked, permission);
  change(store);
  return membershipView(asked.db, store, 'staff');
}

function summaryOf(db: Db, store: Store) {
  const { vendor_id, business_name, ruc, status, contact_name, contact_email, documents, created_at } = applicationView(
    db,
    store,
  );
  const contact = { contact_name, contact_email };
  return { vendor_id, business_name, ruc, status, ...contact, document_count: documents.length, created_at };
}
