import type { SessionUser } from '@/core/session/createSession';
import { OFFERS_SHELF } from '@/features/catalogue/rules/shelves';
import { accountKind } from '@/shell/navigation/accountKind';

export const HOME_PATH = '/';
export const SIGN_IN_PATH = '/sign-in';
export const PROFILE_PATH = '/profile';
export const ADDRESSES_PATH = '/profile/addresses';
export const REWARDS_PATH = '/profile/rewards';
export const SESSIONS_PATH = '/profile/sessions';
export const ABOUT_PATH = '/about';
const MESSAGES_PATH = '/messages';
export const VENDOR_APPLY_PATH = '/vendor/apply';
export const ADMIN_ROOT = '/admin';
export const VENDOR_ROOT = '/vendor';
export const COURIER_ROOT = '/courier';
export const COURIER_FACE_PATH = '/courier/face';

/** Query parameters that screens read. */
export const SEARCH_PARAM = 'q';
export const WHEEL_PARAM = 'wheel';
export const REVIEWS_SECTION = 'reviews';
export const SHELF_PARAM = 'category';
export const RETURN_PARAM = 'next';
export const JOIN_PARAM = 'join';

/** Sections whose path is the root of their area. */
const CUSTOMER_HOME = 'home';
const VENDOR_HOME = 'suborders';
export const COURIER_HOME = 'route';
export const ADMIN_HUB = 'panel';

export const recordHref = (list: string, id: string) => `${list}/${id}`;

export const customerHref = (section: string) => (section === CUSTOMER_HOME ? HOME_PATH : `/${section}`);
export const vendorHref = (section: string) => sectionHref(VENDOR_ROOT, VENDOR_HOME, section);
export const courierHref = (section: string) => sectionHref(COURIER_ROOT, COURIER_HOME, section);
export const adminHref = (section: string) =>
  section === 'shop' ? HOME_PATH : sectionHref(ADMIN_ROOT, ADMIN_HUB, section);

export const vendorRecordHref = (section: string, id: string) => recordHref(`${VENDOR_ROOT}/${section}`, id);
export const adminShelfHref = (shelf: string) => withParam(adminHref('products'), SHELF_PARAM, shelf);

export const orderHref = (id: string) => recordHref(customerHref('orders'), id);
export const threadHref = (id: string) => recordHref(MESSAGES_PATH, id);
export const messagesHref = (user: SessionUser | null) =>
  user && accountKind(user) === 'vendor' ? vendorHref('messages') : MESSAGES_PATH;

export const productHref = (slug: string) => `/product/${slug}`;
export const productReviewsHref = (slug: string) => withParam(productHref(slug), REVIEWS_SECTION, '1');
export const storeHref = (slug: string) => `/store/${slug}`;
export const categoryHref = (shelf: string) => withParam(customerHref('categories'), SHELF_PARAM, shelf);
export const offersHref = () => categoryHref(OFFERS_SHELF);
export const searchHref = (text: string) => withParam(HOME_PATH, SEARCH_PARAM, text);
const wheelHref = () => withParam(HOME_PATH, WHEEL_PARAM, '1');
export const payLinkHref = () => customerHref('pay-link');

/** The path that a promotion in a chat opens, or null for a kind that this version doesn't know. */
export function promoHref({ to, slug }: { to: string; slug?: string | null }) {
  if (to === 'wheel') return wheelHref();
  if (to === 'cart') return customerHref('cart');
  if (to === 'offers') return offersHref();
  return to === 'product' && slug ? productHref(slug) : null;
}

/** The sign-in page, which then goes back to `path`. */
export const signInHref = (path: string) =>
  path === HOME_PATH || path === SIGN_IN_PATH ? SIGN_IN_PATH : withParam(SIGN_IN_PATH, RETURN_PARAM, path);

/** The same, opened at the form for new accounts. */
export const joinHref = (path: string) => `${withParam(SIGN_IN_PATH, RETURN_PARAM, path)}&${JOIN_PARAM}=1`;

/** The path to open after signing in, or null if it isn't a path inside the app. */
export function returnPath(candidate: string | undefined) {
  if (!candidate?.startsWith('/') || /^\/[/\\]|\/\.{1,2}(\/|$)/.test(candidate)) return null;
  return candidate.split(/\/?(?:[?#]|$)/)[0] === SIGN_IN_PATH ? null : candidate;
}

/** Encodes "%" twice, since the router decodes parameters twice. */
const withParam = (path: string, name: string, value: string) =>
  `${path}?${name}=${encodeURIComponent(value.replaceAll('%', '%25'))}`;

function sectionHref(root: string, home: string, section: string) {
  if (section === 'profile') return PROFILE_PATH;
  return section === home ? root : `${root}/${section}`;
}
