import type { ChargeStatus } from '@/api/types/chargeStatus';
import type { CourierFaceState } from '@/api/types/courierFaceState';
import type { DocumentStatus } from '@/api/types/documentStatus';
import type { OrderStatus } from '@/api/types/orderStatus';
import type { PayLinkStatus } from '@/api/types/payLinkStatus';
import type { PickupPlace } from '@/api/types/pickupPlace';
import type { PromoState } from '@/api/types/promoState';
import type { ReturnStatus } from '@/api/types/returnStatus';
import type { RouteStatus } from '@/api/types/routeStatus';
import type { SettlementHold } from '@/api/types/settlementHold';
import type { SettlementStatus } from '@/api/types/settlementStatus';
import type { SuborderStatus } from '@/api/types/suborderStatus';
import type { VendorStatus } from '@/api/types/vendorStatus';
import { formatNumber } from '@/core/format/numbers';
import { staffOrderStatusKey } from '@/core/format/staffOrderStatusKey';
import { stepLabels, type VendorStep } from '@/core/format/stepLabels';
import type { Translate } from '@/core/format/translation';
import type { Tone } from '@/design/tokens/tones';
import type { TextKey } from '@/texts/es';

/** Props for a `StatusBadge`. */
export type ToneBadge = { tone: Tone; label: string; dot?: boolean };

type Tones<Status extends string> = Record<Status, Tone>;

const ORDER_STATUS_TONES: Tones<OrderStatus> = {
  waiting_for_courier: 'warning',
  preparing: 'warning',
  partially_cancelled: 'warning',
  ready_for_route: 'info',
  on_route: 'primary',
  consolidated: 'primary',
  delivered: 'success',
  failed: 'danger',
  cancelled: 'danger',
};

const SUBORDER_STATUS_TONES: Tones<SuborderStatus> = {
  pending: 'warning',
  ready: 'info',
  picked_up: 'primary',
  delivered: 'success',
  cancelled: 'danger',
};

/** For the filter of a store's orders. */
export const STAGE_TONES: Tones<SuborderStatus | 'all'> = { all: 'primary', ...SUBORDER_STATUS_TONES };

/** Each step has the tone of the status in which it is due. */
export const STEP_TONES: Tones<VendorStep> = {
  photo: SUBORDER_STATUS_TONES.pending,
  markReady: SUBORDER_STATUS_TONES.pending,
  noCourier: SUBORDER_STATUS_TONES.ready,
  courierComing: SUBORDER_STATUS_TONES.ready,
  onTheWay: SUBORDER_STATUS_TONES.picked_up,
  delivered: SUBORDER_STATUS_TONES.delivered,
  cancelled: SUBORDER_STATUS_TONES.cancelled,
};

const RETURN_STATUS_TONES: Tones<ReturnStatus> = {
  requested: 'warning',
  approved: 'info',
  picked_up: 'primary',
  refunded: 'success',
  rejected: 'danger',
};

const VENDOR_STATUS_TONES: Tones<VendorStatus> = {
  pending: 'warning',
  approved: 'success',
  suspended: 'danger',
  rejected: 'danger',
};

const ROUTE_STATUS_TONES: Tones<RouteStatus> = { planned: 'info', in_progress: 'primary', closed: 'success' };

const SETTLEMENT_STATUS_TONES: Tones<SettlementStatus> = { pending: 'warning', paid: 'success' };

const SETTLEMENT_HOLD_TONES: Tones<SettlementHold> = { invoice: 'warning', claim: 'danger' };

const MEMBERSHIP_TONES: Tones<'offer' | 'active' | 'leaving' | 'grace' | 'suspended'> = {
  offer: 'neutral',
  active: 'success',
  leaving: 'warning',
  grace: 'warning',
  suspended: 'danger',
};

const CHARGE_TONES: Tones<ChargeStatus> = { paid: 'success', pending: 'warning', rejected: 'danger' };

const PROMO_TONES: Tones<PromoState> = { running: 'success', scheduled: 'info', ended: 'neutral' };

const COURIER_FACE_TONES: Tones<CourierFaceState> = { missing: 'warning', on_file: 'success', refused: 'danger' };

const DOCUMENT_STATUS_TONES: Tones<DocumentStatus> = {
  pending: 'info',
  received: 'primary',
  authorized: 'success',
  rejected: 'danger',
};

/** "changed" is a link that is still open, although its cart has changed. */
const PAY_LINK_TONES: Tones<PayLinkStatus | 'changed'> = {
  open: 'warning',
  changed: 'danger',
  paid: 'success',
  expired: 'neutral',
  cancelled: 'neutral',
};

const badgeOf =
  <Status extends string>(tones: Tones<Status>, textOf: (status: Status) => TextKey) =>
  (t: Translate, status: Status): ToneBadge => ({ tone: tones[status], label: t(textOf(status)), dot: true });

export const orderBadge = badgeOf(ORDER_STATUS_TONES, (status) => `orders:status.${status}`);
export const staffOrderBadge = badgeOf(ORDER_STATUS_TONES, staffOrderStatusKey);
export const suborderBadge = badgeOf(SUBORDER_STATUS_TONES, (status) => `vendor:status.${status}`);
export const returnBadge = badgeOf(RETURN_STATUS_TONES, (status) => `returns:status.${status}`);
export const vendorBadge = badgeOf(VENDOR_STATUS_TONES, (status) => `vendorApproval:status.${status}`);
export const routeBadge = badgeOf(ROUTE_STATUS_TONES, (status) => `admin:routes.state.${status}`);
export const settlementBadge = badgeOf(SETTLEMENT_STATUS_TONES, (status) => `settlements:status.${status}`);
export const membershipBadge = badgeOf(MEMBERSHIP_TONES, (stage) => `membership:stage.${stage}`);
export const chargeBadge = badgeOf(CHARGE_TONES, (status) => `membership:history.status.${status}`);
export const promoBadge = badgeOf(PROMO_TONES, (state) => `admin:promos.state.${state}`);
export const courierFaceBadge = badgeOf(COURIER_FACE_TONES, (state) => `admin:couriers.face.${state}`);
export const payLinkBadge = badgeOf(PAY_LINK_TONES, (state) => `payLink:status.${state}`);

export const stepBadge = (t: Translate, step: VendorStep): ToneBadge => ({
  tone: STEP_TONES[step],
  label: stepLabels(t)[step],
  dot: true,
});

export const holdBadge = (t: Translate, hold: SettlementHold): ToneBadge => ({
  tone: SETTLEMENT_HOLD_TONES[hold],
  label: t(`settlements:hold.${hold}`),
});

const documentBadge = badgeOf(DOCUMENT_STATUS_TONES, (status) => `invoicing:status.${status}`);

/** The status of an electronic document, for its issuer. */
export const voucherBadge = (t: Translate, { voided, status }: { voided: boolean; status: DocumentStatus }) =>
  voided ? ({ tone: 'neutral', label: t('invoicing:status.voided'), dot: true } as const) : documentBadge(t, status);

const BUYER_STEPS = {
  pending: { tone: 'info', step: 'processing' },
  received: { tone: 'info', step: 'processing' },
  authorized: { tone: 'success', step: 'ready' },
  rejected: { tone: 'warning', step: 'review' },
} as const satisfies Record<DocumentStatus, { tone: Tone; step: string }>;

/** The same for the buyer, who needn't know about the tax authority: the issuer corrects a rejected document. */
export function buyerVoucherBadge(t: Translate, status: DocumentStatus): ToneBadge {
  const { tone, step } = BUYER_STEPS[status] ?? BUYER_STEPS.pending;
  return { tone, label: t(`orders:voucher.${step}`), dot: true };
}

type Stocked = { stock: number; low_stock_threshold: number };

export function stockTone({ stock, low_stock_threshold }: Stocked): Tone {
  if (stock === 0) return 'danger';
  return stock < low_stock_threshold ? 'warning' : 'neutral';
}

export const stockBadge = (t: Translate, variant: Stocked): ToneBadge => ({
  tone: stockTone(variant),
  label: t('admin:stock.ofThreshold', {
    stock: formatNumber(variant.stock),
    threshold: formatNumber(variant.low_stock_threshold),
  }),
});

export const placeBadge = (t: Translate, place: PickupPlace): ToneBadge => ({
  tone: 'info',
  label: t(`courier:place.${place}`),
});

export const doorBadge = ({ open, label }: { open: boolean; label: string }): ToneBadge => ({
  tone: open ? 'success' : 'danger',
  label,
  dot: true,
});

/** Texts for switches. */
const SWITCHED = {
  visibility: { on: 'visible', off: 'hidden' },
  banner: { on: 'admin:storefront.live', off: 'hidden' },
  featured: { on: 'visible', off: 'admin:storefront.notShowing' },
  area: { on: 'admin:areas.serving', off: 'admin:areas.paused' },
  member: { on: 'admin:team.active', off: 'admin:team.standDown' },
  sale: { on: 'vendor:products.on', off: 'vendor:products.off' },
  branch: { on: 'vendorApproval:registry.open', off: 'vendorApproval:registry.closed' },
  emission: { on: 'invoicing:places.active', off: 'invoicing:places.closed' },
  review: { on: 'admin:appReview.open', off: 'admin:appReview.closed' },
} satisfies Record<string, { on: TextKey; off: TextKey }>;

export const activeBadge = (t: Translate, kind: keyof typeof SWITCHED, on: boolean): ToneBadge => ({
  tone: on ? 'success' : 'neutral',
  label: t(SWITCHED[kind][on ? 'on' : 'off']),
});

export const productBadge = (t: Translate, product: { variants: readonly unknown[]; active: boolean }): ToneBadge =>
  product.variants.length
    ? activeBadge(t, 'visibility', product.active)
    : { tone: 'warning', label: t('admin:products.needsVariant') };

export const arrivalBadge = (t: Translate, openNow: boolean): ToneBadge => ({
  tone: openNow ? 'success' : 'warning',
  label: t(openNow ? 'product:immediate' : 'product:whenItOpens'),
});

/** The tone of a product's price, accents and icons. */
export const offerTone = (onOffer: boolean): Tone => (onOffer ? 'danger' : 'primary');
