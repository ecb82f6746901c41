import type { Permission } from '@/api/types/permission';
import type { Translate } from '@/core/format/translation';
import { ADMIN_HUB } from '@/shell/navigation/paths';
import type { PANEL_ICONS } from '@/shell/tabs/icons';
import type { TextKey } from '@/texts/es';

type Can = (permission: Permission) => boolean;
type CountKey = 'lowStock' | 'invoices' | 'support';
export type MenuCounts = Partial<Record<CountKey, number>>;
type AdminSection<Key> = { key: Key; label: TextKey; permission: Permission; group?: TextKey; count?: CountKey };

const sections = <const Key extends string>(all: AdminSection<Key>[]) => all;

/** In the menu's order; sections of one group stand together. */
export const ADMIN_SECTIONS = sections([
  { key: 'today', label: 'admin:nav.today', permission: 'orders.read' },
  { key: 'sales', label: 'admin:nav.salesToday', permission: 'reports.read' },
  { key: 'orders', label: 'admin:nav.orders', permission: 'orders.read' },
  { key: 'routes', label: 'admin:nav.routes', permission: 'routes.read' },
  { key: 'couriers', label: 'admin:nav.couriers', permission: 'couriers.manage' },
  { key: 'cash', label: 'admin:nav.cash', permission: 'cash.receive' },
  { key: 'counter', label: 'admin:nav.counter', permission: 'counter.sell' },
  { key: 'areas', label: 'admin:nav.areas', permission: 'areas.manage' },
  { key: 'returns', label: 'admin:nav.returns', permission: 'returns.read' },
  { key: 'categories', label: 'admin:nav.categories', permission: 'catalogue.read', group: 'admin:nav.catalogue' },
  { key: 'products', label: 'admin:nav.products', permission: 'catalogue.read', group: 'admin:nav.catalogue' },
  { key: 'offers', label: 'admin:nav.offers', permission: 'catalogue.read', group: 'admin:nav.catalogue' },
  {
    key: 'stock',
    label: 'admin:nav.lowStock',
    permission: 'stock.read',
    group: 'admin:nav.catalogue',
    count: 'lowStock',
  },
  { key: 'storefront', label: 'admin:nav.storefront', permission: 'storefront.manage' },
  { key: 'promos', label: 'admin:nav.promos', permission: 'storefront.manage' },
  { key: 'vendors', label: 'admin:nav.vendors', permission: 'vendors.read' },
  { key: 'settlements', label: 'admin:nav.settlements', permission: 'settlements.read' },
  { key: 'reports', label: 'admin:nav.reports', permission: 'reports.read' },
  { key: 'invoices', label: 'admin:nav.invoices', permission: 'invoices.read', count: 'invoices' },
  { key: 'best-sellers', label: 'admin:nav.bestSellers', permission: 'reports.read' },
  { key: 'support', label: 'support:title', permission: 'support.read', count: 'support' },
  { key: 'store-chats', label: 'admin:nav.storeChats', permission: 'support.read' },
  { key: 'reviews', label: 'admin:nav.reviews', permission: 'reviews.moderate' },
  { key: 'team', label: 'admin:nav.team', permission: 'staff.manage' },
]);

export type AdminSectionKey = (typeof ADMIN_SECTIONS)[number]['key'];

const ADMIN_TABS: { key: keyof typeof PANEL_ICONS; label: TextKey; permission?: Permission }[] = [
  { key: ADMIN_HUB, label: 'admin:nav.panelTab' },
  { key: 'orders', label: 'admin:nav.orders', permission: 'orders.read' },
  { key: 'shop', label: 'admin:nav.shopTab' },
  { key: 'profile', label: 'nav:profile' },
];

/** What an account may do in the back office, as in `can(ADMIN_ACTIONS.cancelOrders)`. */
export const ADMIN_ACTIONS = {
  editCategories: 'catalogue.write',
  editProducts: 'catalogue.write',
  editOffers: 'catalogue.write',
  findAnyVariant: 'catalogue.read',
  moveStock: 'stock.write',
  cancelOrders: 'orders.manage',
  moveOrderWindows: 'orders.manage',
  decideFailedDeliveries: 'orders.manage',
  settleRefunds: 'orders.manage',
  invoiceOrders: 'orders.manage',
  resolveReturns: 'returns.resolve',
  decideVendors: 'vendors.decide',
  renameVendors: 'vendors.decide',
  setVendorMargins: 'vendors.decide',
  giveMemberships: 'vendors.decide',
  invoiceMemberships: 'settlements.manage',
  priceMemberships: 'settings.manage',
  closeSettlements: 'settlements.manage',
  paySettlements: 'settlements.manage',
  answerSupport: 'support.reply',
  tuneSettings: 'settings.manage',
  retryVouchers: 'invoices.manage',
  renameVoucherBuyers: 'invoices.manage',
  mailVouchers: 'invoices.manage',
  reissueVouchers: 'invoices.manage',
  setUpInvoicing: 'invoices.manage',
  issueVouchers: 'invoices.manage',
} satisfies Record<string, Permission>;

const heldSections = (can: Can) => ADMIN_SECTIONS.filter(({ permission }) => can(permission));

export const sectionEntries = (t: Translate, can: Can, counts: MenuCounts = {}) =>
  heldSections(can).map(({ key, label, group, count }) => ({
    key,
    label: t(label),
    group: group && t(group),
    count: count && counts[count],
  }));

/** The panel's tab stands for every section without one of its own. */
export function adminTabs(t: Translate, can: Can) {
  const tabs = ADMIN_TABS.filter(({ permission }) => !permission || can(permission));
  const held = heldSections(can)
    .map(({ key }) => key)
    .filter((key) => !tabs.some((tab) => tab.key === key));
  return tabs.map(({ key, label }) => ({ key, label: t(label), ...(key === ADMIN_HUB && { holds: held }) }));
}
