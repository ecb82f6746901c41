import type { SessionUser } from '@/core/session/createSession';
import type { GateNeed, PageAccess } from '@/shell/navigation/access';
import { accountKind, type AccountKind } from '@/shell/navigation/accountKind';
import { ADMIN_ROOT, adminHref, messagesHref, vendorHref } from '@/shell/navigation/paths';
import { ADMIN_SECTIONS } from '@/shell/tabs/adminSections';
import { VENDOR_HUB, VENDOR_SECTIONS } from '@/shell/tabs/vendorSections';
import type { TextKey } from '@/texts/es';

type PageFacts = PageAccess & {
  /** Shown while a browser can't load the page; its screen has a title of its own. */
  title: TextKey;
  /** Whose tabs the page shows; "own" means those of the signed-in user. */
  tabs?: AccountKind | 'own';
  /** The tab or section that is marked as open. */
  tab?: string;
  /** Where the back button leads if there is no page to go back to. */
  back?: string | ((user: SessionUser | null) => string | undefined);
};

const signedIn: GateNeed = { signedIn: true };

/** Stores and couriers buy nothing, and have their own pages. */
const WORKERS: AccountKind[] = ['vendor', 'courier'];

/** A vendor without a store yet has no tabs, only two pages whose back buttons lead to each other: application and profile. */
const applies = (user: SessionUser | null) => !!user && accountKind(user) === 'vendor' && !user.runs_a_store;

const pages = {
  '/': { title: 'nav:home', closedTo: WORKERS, tabs: 'customer', tab: 'home' },
  '/categories': { title: 'nav:categories', closedTo: WORKERS, tabs: 'customer', tab: 'categories' },
  '/cart': { title: 'nav:cart', closedTo: WORKERS, tabs: 'customer', tab: 'cart' },
  '/orders': { title: 'nav:orders', closedTo: WORKERS, tabs: 'customer', tab: 'orders' },
  '/favorites': { title: 'nav:favorites', closedTo: WORKERS, tabs: 'customer', tab: 'favorites', back: '/' },
  '/stores': { title: 'nav:stores', closedTo: WORKERS, tabs: 'customer', tab: 'stores', back: '/' },
  '/store/[slug]': { title: 'nav:stores', closedTo: WORKERS, tabs: 'customer', tab: 'stores', back: '/stores' },
  '/product/[slug]': { title: 'product:title', closedTo: WORKERS, tabs: 'customer', back: '/' },
  '/checkout': { title: 'checkout:title', need: signedIn, closedTo: WORKERS, back: '/cart' },
  '/pay-link': {
    title: 'payLink:title',
    need: signedIn,
    closedTo: WORKERS,
    tabs: 'customer',
    tab: 'cart',
    back: '/cart',
  },
  '/orders/[id]': {
    title: 'nav:orders',
    need: signedIn,
    closedTo: WORKERS,
    tabs: 'customer',
    tab: 'orders',
    back: '/orders',
  },
  '/invite/[code]': { title: 'auth:profile.rewards' },

  '/messages': { title: 'nav:messages', closedTo: ['vendor'], tabs: 'own', tab: 'messages', back: '/' },
  '/messages/[id]': { title: 'nav:messages', need: signedIn, back: messagesHref },
  '/profile': {
    title: 'nav:profile',
    tabs: 'own',
    tab: 'profile',
    back: (user) => (applies(user) ? '/vendor/apply' : undefined),
  },
  '/profile/addresses': { title: 'addresses:title', need: signedIn, closedTo: WORKERS, ...underProfile() },
  '/profile/rewards': { title: 'auth:profile.rewards', need: signedIn, closedTo: WORKERS, ...underProfile() },
  '/profile/sessions': { title: 'auth:profile.sessions', need: signedIn, ...underProfile() },
  '/about': { title: 'nav:about', ...underProfile() },
  '/privacy': { title: 'legal:privacy.title', ...underProfile() },
  '/terms': { title: 'legal:terms.title', ...underProfile() },
  '/sign-in': { title: 'common:signIn' },
  '/agreement': { title: 'legal:terms.title', need: signedIn },
  '/change-password': { title: 'auth:changePassword.title', need: signedIn },

  /** For addresses without a page. */
  '/+not-found': { title: 'errorPages:notFound.title', closedTo: WORKERS, tabs: 'own', back: '/' },

  '/vendor': vendor('suborders'),
  '/vendor/suborders/[id]': vendorRecord('suborders'),
  '/vendor/products': vendor('products'),
  '/vendor/messages': vendor('messages'),
  '/vendor/settlements': vendor('settlements'),
  '/vendor/settlements/[id]': vendorRecord('settlements'),
  '/vendor/store': vendor('store'),
  '/vendor/insights': vendor('insights'),
  '/vendor/offers': vendor('offers'),
  '/vendor/returns': vendor('returns'),
  '/vendor/returns/[id]': vendorRecord('returns'),
  '/vendor/hours': vendor('hours'),
  '/vendor/membership': vendor('membership'),
  '/vendor/apply': {
    title: 'vendorApproval:apply.title',
    closedTo: ['courier'],
    back: (user) => (applies(user) ? '/profile' : '/'),
  },

  '/courier': courier('route', 'courier:title'),
  '/courier/available': courier('available', 'courier:pool.title'),
  '/courier/delivered': courier('delivered', 'courier:delivered.title'),
  '/courier/face': { title: 'courier:face.title', need: { role: 'courier' }, back: '/profile' },

  '/admin': { title: 'admin:nav.panelTab', need: { role: 'panel' }, tabs: 'panel', tab: 'panel' },
  '/admin/today': admin('today'),
  '/admin/sales': admin('sales'),
  '/admin/orders': { ...admin('orders'), back: undefined },
  '/admin/orders/[id]': adminRecord('orders'),
  '/admin/routes': admin('routes'),
  '/admin/routes/[id]': adminRecord('routes'),
  '/admin/couriers': admin('couriers'),
  '/admin/cash': admin('cash'),
  '/admin/counter': admin('counter'),
  '/admin/counter/[id]': adminRecord('counter'),
  '/admin/areas': admin('areas'),
  '/admin/returns': admin('returns'),
  '/admin/returns/[id]': adminRecord('returns'),
  '/admin/categories': admin('categories'),
  '/admin/products': admin('products'),
  '/admin/products/[id]': { ...adminRecord('products'), need: { permission: 'catalogue.write' } },
  '/admin/offers': admin('offers'),
  '/admin/stock': admin('stock'),
  '/admin/storefront': admin('storefront'),
  '/admin/promos': admin('promos'),
  '/admin/vendors': admin('vendors'),
  '/admin/vendors/[id]': adminRecord('vendors'),
  '/admin/settlements': admin('settlements'),
  '/admin/settlements/[id]': adminRecord('settlements'),
  '/admin/settlements/pending/[id]': adminRecord('settlements'),
  '/admin/reports': admin('reports'),
  '/admin/invoices': admin('invoices'),
  '/admin/invoices/[id]': adminRecord('invoices'),
  '/admin/best-sellers': admin('best-sellers'),
  '/admin/support': admin('support'),
  '/admin/support/[id]': adminChat('support'),
  '/admin/store-chats': admin('store-chats'),
  '/admin/store-chats/[id]': adminChat('store-chats'),
  '/admin/reviews': admin('reviews'),
  '/admin/team': admin('team'),
} satisfies Record<string, PageFacts>;

export type PagePath = keyof typeof pages;

/** All pages of the app, by path. */
export const PAGES: Record<PagePath, PageFacts> = pages;

function underProfile(): Omit<PageFacts, 'title'> {
  return { tabs: 'own', tab: 'profile', back: '/profile' };
}

function vendor(section: string): PageFacts {
  const { label, shelf } = VENDOR_SECTIONS.find(({ key }) => key === section)!;
  const back = shelf && vendorHref(VENDOR_HUB);
  return { title: label, need: { role: 'vendor' }, tabs: 'vendor', tab: section, back };
}

function vendorRecord(section: string): PageFacts {
  return { ...vendor(section), back: vendorHref(section) };
}

function courier(tab: string, title: TextKey): PageFacts {
  return { title, need: { role: 'courier' }, tabs: 'courier', tab };
}

/** A section of the staff's panel, with the permission that also shows it in the menu. */
function admin(section: string): PageFacts {
  const { label, permission } = ADMIN_SECTIONS.find(({ key }) => key === section)!;
  return { title: label, need: { permission }, tabs: 'panel', tab: section, back: ADMIN_ROOT };
}

function adminRecord(section: string): PageFacts {
  return { ...admin(section), back: adminHref(section) };
}

/** Chats fill the window and have no tabs. */
function adminChat(section: string): PageFacts {
  return { ...adminRecord(section), tabs: undefined };
}
