import { noticeHref } from '@/shell/notices/noticeHref';

test.each([
  ['admin_order', '7', '/admin/orders/7'],
  ['cart', '7', '/cart'],
  ['courier_pool', '7', '/courier/available'],
  ['offers', '7', '/categories?category='],
  ['order', '7', '/orders/7'],
  ['order', '7/../../admin?a', '/orders/7%2F..%2F..%2Fadmin%3Fa'],
  ['pay_link', '7', '/pay-link'],
  ['product', 'radio-azul', '/product/radio-azul'],
  ['suborder', '7', '/vendor/suborders/7'],
  ['vendor_application', '7', '/vendor/apply'],
  ['vendor_membership', '7', '/vendor/membership'],
  ['wheel', '7', '/'],
  ['cart', '', null],
  ['cart', undefined, null],
  ['order', 7, null],
  ['toString', '7', null],
  [undefined, '7', null],
])('a notice of %s %s leads to %s', (entity, id, href) => {
  expect(noticeHref({ entity, id })).toBe(href);
});
