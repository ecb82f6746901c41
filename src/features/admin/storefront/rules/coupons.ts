import type { AdminCoupon } from '@/api/types/adminCoupon';
import type { CouponChanges } from '@/api/types/couponChanges';
import type { NewCoupon } from '@/api/types/newCoupon';
import { instantDay } from '@/core/format/dates';
import { formatMoney } from '@/core/format/money';
import { formatPercent } from '@/core/format/numbers';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';

export type CouponDraft = Required<NewCoupon>;

export const couponDraft = (coupon: AdminCoupon | null): CouponDraft => ({
  code: coupon?.code ?? '',
  type: coupon?.type ?? 'percentage',
  value: coupon?.value ?? '10.00',
  min_purchase: coupon?.min_purchase ?? '0.00',
  max_uses: coupon?.max_uses ?? null,
  uses_per_customer: coupon?.uses_per_customer ?? null,
  starts_at: coupon?.starts_at ?? null,
  expires_at: coupon?.expires_at ?? null,
  active: coupon?.active ?? true,
});

/** The server doesn't change a coupon's code or type. */
export const couponChanges = ({ code: _code, type: _type, ...changes }: Partial<CouponDraft>): CouponChanges => changes;

export const couponDiscount = ({ type, value, currency }: AdminCoupon) =>
  type === 'percentage' ? formatPercent(value) : formatMoney(value, currency);

export const couponCaption = (t: Translate, coupon: AdminCoupon) =>
  joined(
    t('admin:storefront.minimumOf', { amount: formatMoney(coupon.min_purchase, coupon.currency) }),
    t('admin:storefront.usesOf', { uses: couponUses(t, coupon) }),
    t('admin:storefront.untilOf', { until: couponUntil(t, coupon) }),
  );

const couponUses = (t: Translate, { uses, max_uses: max }: AdminCoupon) =>
  max === null ? String(uses) : t('admin:storefront.outOf', { uses, max });

const couponUntil = (t: Translate, { expires_at }: AdminCoupon) =>
  instantDay(expires_at) || t('admin:storefront.always');
