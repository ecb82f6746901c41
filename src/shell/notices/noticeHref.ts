import {
  adminHref,
  courierHref,
  customerHref,
  HOME_PATH,
  offersHref,
  orderHref,
  payLinkHref,
  productHref,
  recordHref,
  VENDOR_APPLY_PATH,
  vendorHref,
  vendorRecordHref,
} from '@/shell/navigation/paths';

/** The paths that notices open, by entity. */
export const NOTICE_HREFS: Record<string, (id: string) => string> = {
  admin_order: (id) => recordHref(adminHref('orders'), id),
  cart: () => customerHref('cart'),
  courier_pool: () => courierHref('available'),
  offers: offersHref,
  order: orderHref,
  pay_link: payLinkHref,
  product: productHref,
  suborder: (id) => vendorRecordHref('suborders', id),
  vendor_application: () => VENDOR_APPLY_PATH,
  vendor_membership: () => vendorHref('membership'),
  wheel: () => HOME_PATH,
};

/** The path that a push notice opens, or null if its data isn't understood. */
export function noticeHref({ entity, id }: Record<string, unknown> = {}) {
  const known = typeof entity === 'string' && Object.hasOwn(NOTICE_HREFS, entity) && NOTICE_HREFS[entity];
  return known && typeof id === 'string' && id ? known(encodeURIComponent(id)) : null;
}
