/*
 * Passes signals about a changed record to `db.signal`, together with a test on the user. The
 * staff variant looks up permissions by entity, and the store variant compares the user's store.
 */
import type { Permission } from '../../src/api/types/permission';
import type { Db } from '../db';

/** The permissions to read the data behind each signal. Any of them is enough. */
const readers = {
  admin_orders: ['orders.read'],
  admin_day: ['orders.read'],
  admin_reports: ['reports.read'],
  admin_routes: ['routes.read'],
  admin_route_history: ['routes.read'],
  admin_cash: ['cash.receive', 'orders.read'],
  admin_returns: ['returns.read'],
  admin_settlements: ['settlements.read'],
  admin_vendors: ['vendors.read'],
  admin_invoices: ['invoices.read', 'vendors.read'],
  admin_challenges: ['storefront.manage'],
  admin_referrals: ['storefront.manage'],
  counter_sale: ['counter.sell'],
} satisfies Record<string, Permission[]>;

/**
 * The entity must be a key of `readers`, so a new staff signal needs its permissions listed there
 * first. `signalStore` takes any text.
 */
export const signalStaff = (db: Db, entity: keyof typeof readers, id: string) =>
  db.signal((user) => readers[entity].some((one) => user.permissions.includes(one)), { entity, id });

export const signalStore = (db: Db, vendorId: string, entity: string, id: string) =>
  db.signal((user) => user.vendor_id === vendorId, { entity, id });
