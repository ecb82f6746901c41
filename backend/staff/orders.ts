import type { AdminOrderDetail } from '../../src/api/types/adminOrderDetail';
import type { AdminOrderRow } from '../../src/api/types/adminOrderRow';
import type { StoreCancellation } from '../../src/api/types/storeCancellation';
import { canInvoiceOrder, invoiceNumberOf, recordOrderInvoice } from '../books/invoices';
import { isIn, rowOf, rowsOf } from '../books/sums';
import { storesByName } from '../catalogue/stores';
import type { Db } from '../db';
import { type Context, found, type Handlers, need, paged } from '../handler';
import { amount } from '../money';
import { chosenBy } from '../orders/actions';
import { cancelParts, canCancel, canCancelAll, giveUp } from '../orders/cancelling';
import { liveParts, type Part, type PlacedOrder, priceOf, statusOf } from '../orders/order';
import { settleRefund } from '../orders/payment';
import { matchesOrder } from '../orders/search';
import { placesOf } from '../orders/tracking';
import { lineOf, paymentOf, orderView, summaryOf } from '../orders/view';
import { moveWindow, sendAgain, canMoveWindow } from '../orders/windows';
import { nameOf, type User } from '../people';
import { ownerOf } from '../vendor/owners';

type OrderContext = Context & { user: User; path: { order_id: string } };

export const handlers: Handlers = {
  listAdminOrderStores({ db, user }) {
    need(user, 'orders.read');
    return storesByName(db).map(({ id, name }) => ({ id, name }));
  },
  listAdminOrders({ db, user, query }) {
    need(user, 'orders.read');
    const is = (wanted: string | null | undefined, ...held: string[]) => !wanted || held.includes(wanted);
    const orders = [...db.orders.values()].filter(
      (order) =>
        is(query.order_status, statusOf(order)) &&
        is(query.suborder_status, ...order.parts.map(({ status }) => status)) &&
        is(query.window, order.is_immediate ? '' : order.delivery_window) &&
        is(query.mode, order.delivery_mode) &&
        is(query.method, order.method) &&
        is(query.vendor, ...order.parts.map(({ vendor_id }) => vendor_id)) &&
        (!query.uninvoiced || canInvoiceOrder(db, order)) &&
        isIn(order.placed_at, query) &&
        matchesOrder(db, order, query.search),
    );
    const page = paged(orders.toReversed(), query);
    return { ...page, items: page.items.map((order) => rowView(db, order)) };
  },
  listStoreCancellations({ db, user, query }) {
    need(user, 'orders.read');
    const rows = rowsOf(db)
      .filter(
        ({ order, part }) =>
          part.cancellation?.by === 'store' && isIn(part.cancelled_at, query) && matchesOrder(db, order, query.search),
      )
      .map(({ order, part }) => cancellationView(db, order, part))
      .toSorted((one, other) => other.cancelled_at.localeCompare(one.cancelled_at));
    return paged(rows, query);
  },
  getAdminOrder(context) {
    need(context.user, 'orders.read');
    return deskView(context, found(context.db.orders.get(context.path.order_id)));
  },

  cancelAdminOrder: (context) =>
    withOrder(context, (db, order) => cancelParts(db, order, liveParts(order), chosenBy('staff', context.body))),
  cancelAdminOrderSuborder: (context) =>
    withOrder(context, (db, order) => {
      const part = found(order.parts.find(({ id }) => id === context.path.suborder_id));
      cancelParts(db, order, [part], chosenBy('staff', context.body));
    }),
  redeliverAdminOrder: (context) =>
    withOrder(context, (db, order) => sendAgain(db, order, context.body.delivery_window, context.body.note)),
  giveUpAdminOrder: (context) => withOrder(context, (db, order) => giveUp(db, order, context.body.note)),
  moveAdminOrderWindow: (context) =>
    withOrder(context, (db, order) => moveWindow(db, order, context.body.delivery_window, context.body.note)),
  recordAdminOrderInvoice: (context) =>
    withOrder(context, (db, order) => recordOrderInvoice(db, order, context.body.invoice_number)),
  settleAdminOrderRefund: (context) =>
    withOrder(context, (db, order) => {
      const owed = found(order.refunds.find(({ id }) => id === context.path.payment_refund_id));
      settleRefund(db, order, owed, context.body.reference);
    }),
};

function withOrder(context: OrderContext, work: (db: Db, order: PlacedOrder) => void) {
  need(context.user, 'orders.manage');
  const order = found(context.db.orders.get(context.path.order_id));
  work(context.db, order);
  return deskView(context, order);
}

const rowView = (db: Db, order: PlacedOrder): AdminOrderRow => ({
  ...summaryOf(db, order),
  delivery_mode: order.delivery_mode,
  customer_name: nameOf(db, order.user_id),
  invoice_number: invoiceNumberOf(db, order),
  payment_method: order.method,
});

const storePartOf = (db: Db, { id, vendor_id, items, cancellation }: Part) => ({
  suborder_id: id,
  vendor_id,
  vendor_name: db.stores.get(vendor_id)!.name,
  vendor_phone: (cancellation && ownerOf(db, vendor_id)?.phone) ?? null,
  products_total: amount(priceOf(items)),
});

const cancellationView = (db: Db, order: PlacedOrder, part: Part): StoreCancellation => ({
  ...storePartOf(db, part),
  order_id: order.id,
  number: order.number,
  customer_name: nameOf(db, order.user_id),
  reason: part.cancellation!.reason,
  note: part.cancellation!.note,
  cancelled_at: part.cancelled_at!,
  currency: db.shop.currency,
  items: part.items.map(({ product_name, variant_name, quantity }) => ({ product_name, variant_name, quantity })),
});

/** The order as the customer sees it, without the PIN, and with the staff's own fields. */
function deskView(context: Context, order: PlacedOrder): AdminOrderDetail {
  const { db } = context;
  const { pin: _pin, can_claim: _claims, ...shared } = orderView(context, order);
  return {
    ...shared,
    customer_name: nameOf(db, order.user_id),
    customer_email: db.users.get(order.user_id)?.email ?? null,
    payment: paymentOf(db, order),
    can_move_window: canMoveWindow(order),
    can_invoice: canInvoiceOrder(db, order),
    can_cancel: canCancelAll(order, 'staff'),
    events: order.events,
    places: placesOf(db, order),
    suborders: order.parts.map((part) => {
      const { commission, net } = rowOf(order, part);
      return {
        ...storePartOf(db, part),
        status: part.status,
        commission_amount: amount(commission),
        net_vendor: amount(net),
        rejection_reason: part.cancellation?.reason ?? null,
        rejection_note: part.cancellation?.note ?? null,
        can_cancel: canCancel(order, part, 'staff'),
        items: part.items.map((item) => lineOf(context, item)),
      };
    }),
  };
}
