import type { Address } from '../../src/api/types/address';
import type { Billing } from '../../src/api/types/billing';
import type { DeliveryMode } from '../../src/api/types/deliveryMode';
import type { DeliveryWindow } from '../../src/api/types/deliveryWindow';
import type { OrderPayer } from '../../src/api/types/orderPayer';
import type { OrderStatus } from '../../src/api/types/orderStatus';
import type { PackagePhoto } from '../../src/api/types/packagePhoto';
import type { PaymentMethod } from '../../src/api/types/paymentMethod';
import type { SuborderStatus } from '../../src/api/types/suborderStatus';
import type { Db } from '../db';
import { found } from '../handler';
import type { User } from '../people';

/** What was bought of one variant, as it was on that day; amounts are in cents. */
export type Item = {
  id: string;
  variant_id: string;
  product_id: string;
  product_name: string;
  product_slug: string;
  variant_name: string;
  picture: string | null;
  price: number;
  quantity: number;
};

/** What one store supplies. */
export type Part = {
  id: string;
  vendor_id: string;
  status: SuborderStatus;
  items: Item[];
  received_at: string | null;
  ready_at: string | null;
  picked_up_at: string | null;
  delivered_at: string | null;
  cancelled_at: string | null;
  /** The store's reason, where the store called it off. */
  cancel_detail: string | null;
  package_photos: PackagePhoto[];
};

export type Refund = {
  id: string;
  amount: number;
  reason: string;
  created_at: string;
  settled_at: string | null;
  reference: string | null;
};

export type PlacedOrder = {
  id: string;
  number: number;
  user_id: string;
  placed_at: string;
  delivery_mode: DeliveryMode;
  is_immediate: boolean;
  delivery_date: string;
  delivery_window: DeliveryWindow;
  door: Address | null;
  pin: string | null;
  discount: number;
  shipping: number;
  coupon_code: string | null;
  billing: Billing;
  invoice_number: string | null;
  method: PaymentMethod;
  paid_by: OrderPayer | null;
  refunds: Refund[];
  /** The account of the courier who took it. */
  courier_id: string | null;
  taken_at: string | null;
  /** A failed door that nobody has decided about yet. */
  failure: { failed_at: string; decide_by: string; reason: string } | null;
  /** Until when the customer may drop what a store's cancellation left over. */
  decision_due_at: string | null;
  parts: Part[];
};

export const ordersOf = (db: Db, user: User) => [...db.orders.values()].filter(({ user_id }) => user_id === user.id);

/** Somebody else's order doesn't exist for whoever asks. */
export const ownOrder = (db: Db, user: User, id: string) => found(ordersOf(db, user).find((order) => order.id === id));

export const liveParts = ({ parts }: PlacedOrder) => parts.filter(({ status }) => status !== 'cancelled');

export const isCancelled = (order: PlacedOrder) => !liveParts(order).length;

/** Where an order stands follows from its parts, its courier and its door. */
export function statusOf(order: PlacedOrder): OrderStatus {
  const live = liveParts(order);
  const all = (...wanted: SuborderStatus[]) => live.every(({ status }) => wanted.includes(status));
  if (!live.length) return 'cancelled';
  if (order.failure) return 'failed';
  if (all('delivered')) return 'delivered';
  if (all('picked_up')) return 'consolidated';
  if (live.some(({ status }) => status === 'picked_up')) return 'on_route';
  if (live.length < order.parts.length) return 'partially_cancelled';
  if (!order.taken_at) return 'waiting_for_courier';
  return all('ready') ? 'ready_for_route' : 'preparing';
}

export const isUnderWay = (order: PlacedOrder) => !['delivered', 'cancelled'].includes(statusOf(order));

const priceOfItems = (parts: Pick<Part, 'items'>[]) =>
  parts.flatMap(({ items }) => items).reduce((sum, { price, quantity }) => sum + price * quantity, 0);

/** A cancelled order keeps showing what it would have cost. */
export function totalsOf(order: PlacedOrder) {
  const products = priceOfItems(isCancelled(order) ? order.parts : liveParts(order));
  const discount = Math.min(order.discount, products);
  return { products, discount, shipping: order.shipping, total: products - discount + order.shipping };
}

export const partTotal = (part: Pick<Part, 'items'>) => priceOfItems([part]);

/** A scheduled order fills its window, or leaves room in it: whoever is choosing one reads them again. */
export function announceWindow(db: Db, { id, is_immediate }: PlacedOrder) {
  if (!is_immediate) db.signal(() => true, { entity: 'areas', id });
}

/** Tells everybody who has to do with an order that it has changed. */
export function announce(db: Db, order: PlacedOrder) {
  const { id, parts, user_id } = order;
  const worksOn = (user: User) => user.permissions.includes('orders.read');
  for (const entity of ['order', 'tracking']) db.signal(user_id, { entity, id });
  for (const part of parts) {
    const ofStore = (user: User) => user.vendor_id === part.vendor_id;
    db.signal(ofStore, { entity: 'suborder', id: part.id });
    db.signal(ofStore, { entity: 'vendor_day', id: part.vendor_id });
  }
  db.signal(worksOn, { entity: 'admin_orders', id });
  db.signal(worksOn, { entity: 'admin_day', id });
  db.signal((user) => user.role === 'courier', { entity: 'courier_pool', id });
}
