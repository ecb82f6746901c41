import type { AdminCoupon } from '../../src/api/types/adminCoupon';
import type { Coupon } from '../../src/api/types/coupon';
import { DAY } from '../clock';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { found, type Handlers } from '../handler';
import { amount, cents, percentOf } from '../money';
import { isCancelled } from '../orders/order';
import type { User } from '../people';

export const tables = () => ({ coupons: new Map<string, AdminCoupon>() });

export function seed(db: Db) {
  const add = (code: string, type: AdminCoupon['type'], value: string, more: Partial<AdminCoupon> = {}) => {
    const terms = { min_purchase: '0.00', max_uses: null, uses_per_customer: null, uses: 0 };
    const dates = { starts_at: null, expires_at: null, active: true };
    const id = fixedId(code);
    db.coupons.set(id, { id, code, type, value, currency: db.shop.currency, ...terms, ...dates, ...more });
  };
  add('HOLA10', 'percentage', '10.00');
  add('MENOS5', 'fixed', '5.00', { min_purchase: '30.00' });
  add('UNAVEZ', 'percentage', '20.00', { uses_per_customer: 1 });
  add('AGOTADO', 'fixed', '3.00', { max_uses: 50, uses: 50 });
  add('VENCIDO', 'percentage', '15.00', { expires_at: db.clock.text(-3 * DAY) });
}

export const handlers: Handlers = {
  checkCoupon({ db, body, user }): Coupon {
    const coupon = found(couponFor(db, body.code, user));
    const { id, code, type, value, currency, min_purchase } = coupon;
    const discount = amount(couponOff(coupon, cents(body.subtotal)) ?? 0);
    return { id, code, type, value, currency, min_purchase, discount };
  },
};

/** The coupon with this code, if the customer can use it now. */
export function couponFor(db: Db, code: string, user: User | null) {
  const coupon = [...db.coupons.values()].find((one) => one.code === code.trim().toUpperCase());
  if (!coupon?.active) return null;
  const { starts_at, expires_at, max_uses, uses, uses_per_customer } = coupon;
  const used = [...db.orders.values()].filter(
    (order) => order.coupon_id === coupon.id && order.user_id === user?.id && !isCancelled(order),
  );
  const left = uses < (max_uses ?? Infinity) && used.length < (uses_per_customer ?? Infinity);
  return left && db.clock.isWithin(starts_at, expires_at) ? coupon : null;
}

/** The discount in cents; null below the minimum purchase. */
export function couponOff({ type, value, min_purchase }: AdminCoupon, total: number) {
  if (total < cents(min_purchase)) return null;
  return Math.min(total, type === 'percentage' ? percentOf(total, Number(value)) : cents(value));
}
