import type { Permission } from '../../src/api/types/permission';
import { recordFeeInvoice } from '../books/invoices';
import { announceMembership, chargeMembership, chargesOf, endMembership } from '../books/memberships';
import { signalStore } from '../books/signals';
import type { Store } from '../catalogue/stores';
import type { Db } from '../db';
import { type Context, found, type Handlers, need, paged, refusal } from '../handler';
import { cents } from '../money';
import type { User } from '../people';
import { announceApplication, decide, applicationView } from '../vendor/applications';
import { membershipView, planView } from '../vendor/membership';
import { matchesSearch } from '../words';
import { registryRecordOf } from './registry';

type StoreContext = Context & { user: User; path: { vendor_id: string } };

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
  getAdminVendor: (context) => applicationView(context.db, storeFor(context, 'vendors.read')),
  decideAdminVendor: (context) =>
    applicationAfter(context, (store) => decide(context.db, store, context.user, context.body)),
  setAdminVendorMargin: (context) =>
    applicationAfter(context, (store) => {
      const { commission_pct: margin } = context.body;
      if (Number(margin) > 100) throw refusal(422, 'less_than_equal', 'commission_pct');
      store.margin = margin === null ? null : Number(margin);
      announceMembership(context.db, store.id);
    }),

  readAdminVendorRegistry: (context) => registryRecordOf(storeFor(context, 'vendors.read')),
  adoptAdminVendorRegistryName: (context) =>
    applicationAfter(context, (store) => {
      store.name = registryRecordOf(store).registered_name;
      announceApplication(context.db, store);
    }),

  readAdminVendorMembership: (context) => membershipView(context.db, storeFor(context, 'vendors.read'), 'staff'),
  giveAdminVendorMembership: (context) =>
    membershipAfter(context, 'vendors.decide', (store) => chargeMembership(context.db, store, 'given')),
  endAdminVendorMembership: (context) =>
    membershipAfter(context, 'vendors.decide', (store) => endMembership(context.db, store)),
  recordAdminMembershipInvoice: (context) =>
    membershipAfter(context, 'settlements.manage', (store) => {
      const charge = found(chargesOf(context.db, store).find(({ id }) => id === context.path.payment_id));
      recordFeeInvoice(context.db, charge, context.body.invoice_number);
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

function storeFor({ db, user, path }: StoreContext, permission: Permission) {
  need(user, permission);
  return found(vendorsIn(db).find(({ id }) => id === path.vendor_id));
}

function applicationAfter(context: StoreContext, change: (store: Store) => void) {
  const store = storeFor(context, 'vendors.decide');
  change(store);
  return applicationView(context.db, store);
}

function membershipAfter(context: StoreContext, permission: Permission, change: (store: Store) => void) {
  const store = storeFor(context, permission);
  change(store);
  return membershipView(context.db, store, 'staff');
}

function summaryOf(db: Db, store: Store) {
  const { vendor_id, business_name, ruc, status, contact_name, contact_email, documents, created_at } = applicationView(
    db,
    store,
  );
  const contact = { contact_name, contact_email };
  return { vendor_id, business_name, ruc, status, ...contact, document_count: documents.length, created_at };
}
