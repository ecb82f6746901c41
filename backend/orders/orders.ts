import type { Db } from '../db';
import { paged, refusal, type Handlers } from '../handler';
import { matchesSearch } from '../words';
import { checkBilling } from './billing';
import { isUnderWay, ordersOf, ownOrder, statusOf, type PlacedOrder } from './order';
import { place } from './place';
import { quote } from './quote';
import { orderView, summaryOf } from './view';

export const tables = () => ({ orders: new Map<string, PlacedOrder>() });

export const handlers: Handlers = {
  placeOrder(context) {
    const { db, user, body } = context;
    const known = db.orders.get(body.order_id);
    if (known && known.user_id !== user.id) throw refusal(409, 'id_taken', 'order_id');
    if (known) return orderView(context, known);
    if (body.payment_method !== 'on_delivery') throw refusal(422, 'payment_method', 'payment_method');
    const wanted = quote(db, user, body);
    checkBilling(db, body.billing, wanted.total);
    return orderView(context, place(db, user, wanted, body.order_id, { method: 'on_delivery' }));
  },

  listOrders({ db, user, query }) {
    const { status, since, until, search } = query;
    const rows = ordersOf(db, user)
      .filter((order) => !status.length || status.includes(statusOf(order)))
      .filter((order) => !since || isUnderWay(order) || order.placed_at >= new Date(since).toISOString())
      .filter(({ placed_at }) => !until || placed_at < new Date(until).toISOString())
      .filter((order) => matchesSearch(search, namesIn(db, order)))
      .toSorted((one, other) => other.placed_at.localeCompare(one.placed_at));
    const { items, ...page } = paged(rows, query);
    return { ...page, items: items.map((order) => summaryOf(db, order)) };
  },

  readLastBilling: ({ db, user }) =>
    ordersOf(db, user)
      .filter(({ paid_by }) => !paid_by)
      .toSorted((one, other) => one.placed_at.localeCompare(other.placed_at))
      .at(-1)?.billing ?? {},

  readOrder: (context) => orderView(context, ownOrder(context.db, context.user, context.path.order_id)),
};

const namesIn = (db: Db, { number, parts }: PlacedOrder) =>
  `${number} ${parts.map(({ vendor_id, items }) => `${db.stores.get(vendor_id)!.name} ${items.map((item) => item.product_name).join(' ')}`).join(' ')}`;
