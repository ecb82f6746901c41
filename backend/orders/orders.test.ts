import { deactivateAdminCourier, readAdminCash, receiveAdminCash } from '@/api/admin-couriers/admin-couriers';
import { cancelAdminOrderSuborder, getAdminOrder, moveAdminOrderWindow } from '@/api/admin-orders/admin-orders';
import { changeOwnPhone, closeOwnAccount, readAccountClosure, signInWithGoogle } from '@/api/auth/auth';
import { addToCart } from '@/api/cart/cart';
import { cancelOrder, listCustomerCancelReasons, listOrders, placeOrder } from '@/api/orders/orders';
import { listReturnReasons, openReturn } from '@/api/returns/returns';
import { readTracking } from '@/api/tracking/tracking';
import { readVendorSuborder } from '@/api/vendor-suborders/vendor-suborders';
import { configureApi } from '@/core/server/transport';

import { startBackend } from '../../test/startBackend';
import { brokenBooks } from '../books/broken';
import { cashHeld } from '../books/cash';
import { routeOf } from '../books/routes';
import { samples } from '../catalogue/samples';
import { DAY, MINUTE } from '../clock';
import { fixedId } from '../fixedId';
import { buy } from '../history/buy';
import { couriers, neighbours } from '../history/town';
import { people } from '../people';
import { moveClaim } from './claims';
import { statusOf, totalsOf } from './order';
import { bring, cancelByStore, failDelivery, pack, pickUp, take } from './progress';

/** Elena orders from two stores. */
async function order() {
  const { db, accessToken } = startBackend({ as: 'customerOwingPolicies' });
  configureApi({ getToken: async () => accessToken });
  const variants = [samples.lastOne, samples.plain].map((slug) => db.products.get(fixedId(slug))!.variants[0]!);
  for (const { id } of variants) await addToCart({ variant_id: id, quantity: 1 });
  const { order_id } = await placeOrder({
    order_id: fixedId('order'),
    address_id: fixedId('address-3'),
    is_immediate: true,
    payment_method: 'on_delivery',
  });
  return { db, placed: db.orders.get(order_id)!, variants };
}

test('an order without a decision in time is kept or given up, and cancelled goods go back into stock', async () => {
  const { db, placed, variants } = await order();
  const [orchid, bread] = placed.parts;
  const now = () => ({ status: statusOf(placed), waits: !!(placed.decision_due_at ?? placed.failure) });

  cancelByStore(db, placed, orchid!, 'Se marchitó');
  expect(now()).toEqual({ status: 'partially_cancelled', waits: true });
  expect(variants[0]!.stock).toBe(1);
  db.clock.advance(30 * MINUTE);
  expect(now()).toEqual({ status: 'partially_cancelled', waits: false });

  bring(db, placed, 'picked_up');
  failDelivery(db, placed, 'Nadie abrió');
  expect(now()).toEqual({ status: 'failed', waits: true });
  const left = variants[1]!.stock;
  db.clock.advance(DAY);
  expect(now()).toEqual({ status: 'cancelled', waits: false });
  expect(variants[1]!.stock).toBe(left + bread!.items[0]!.quantity);
});

test('an account can be closed once its order and return are settled, and its name disappears', async () => {
  const { db, placed } = await order();
  const blockers = async () => (await readAccountClosure()).blockers;
  expect(await blockers()).toEqual(['orders_in_flight']);
  await expect(closeOwnAccount()).rejects.toMatchObject({ status: 409 });

  bring(db, placed, 'delivered');
  const [part] = placed.parts;
  const [reason] = await listReturnReasons();
  const claim = {
    suborder_id: part!.id,
    reason_id: reason!.reason_id,
    items: [{ order_item_id: part!.items[0]!.id, quantity: 1 }],
  };
  const { return_request_id } = await openReturn(claim);
  expect(await blockers()).toEqual(['open_returns']);
  await expect(openReturn({ ...claim, note: 'Otra vez' })).rejects.toMatchObject({ status: 409 });

  moveClaim(db, db.returns.get(return_request_id)!, { status: 'rejected', note: 'Llegó bien' });
  expect(await blockers()).toEqual([]);
  await closeOwnAccount();
  await expect(listOrders()).rejects.toMatchObject({ status: 401 });
  const { email } = people.customerOwingPolicies;
  await expect(signInWithGoogle({ id_token: `google:${email}` })).rejects.toMatchObject({ status: 404 });
});

test('an order that is still under way stays among the recent ones', async () => {
  const { db, placed } = await order();
  placed.placed_at = db.clock.text(-2 * DAY);
  const recent = async () => (await listOrders({ since: db.clock.text(-DAY) })).items.map(({ order_id }) => order_id);
  expect(await recent()).toContain(placed.id);
  bring(db, placed, 'delivered');
  expect(await recent()).not.toContain(placed.id);
});

test('tracking shows completed steps first, in whatever order the courier visits the stores', async () => {
  const { db, placed } = await order();
  const second = placed.parts[1]!;
  bring(db, placed, 'taken');
  pickUp(db, placed, second, second.pickup_code);

  const { milestones } = await readTracking(placed.id);
  expect(milestones.map(({ done }) => done)).toEqual([true, true, true, true, false, false, false]);
  expect(milestones[3]!.place_name).toBe(db.stores.get(second.vendor_id)!.name);
});

test('tracking tells that a courier is looked for only while the stores are open', async () => {
  const { db, placed } = await order();
  const stage = async () => (await readTracking(placed.id)).stage;
  expect(await stage()).toBe('waiting_for_courier');
  db.stores.get(placed.parts[0]!.vendor_id)!.closed_until = db.clock.text(DAY);
  expect(await stage()).toBe('preparing');
});

test('after a courier is deactivated, his orders, cash and parcels can still be handled', async () => {
  const { db, accessToken } = startBackend({ as: 'admin' });
  configureApi({ getToken: async () => accessToken });
  const gone = couriers.bryan;
  const bought = () => buy(db, neighbours[0]!, [samples.plain, samples.soldOutInOneColour], { window: 'h15' });
  const [delivered, waiting, carried] = [bought(), bought(), bought()];
  const [bread, bottle] = carried.parts;
  bring(db, delivered, 'delivered', gone);
  for (const order of [waiting, carried]) bring(db, order, 'taken', gone);
  pickUp(db, carried, bread!, bread!.pickup_code);

  const { total } = totalsOf(carried);

  await deactivateAdminCourier(gone.courier_id!);
  const back = 'waiting_for_courier';
  expect([delivered, waiting, carried].map(statusOf)).toEqual(['delivered', back, back]);
  expect(totalsOf(carried).total).toBe(total);
  const { routes, earlier } = await readAdminCash({ day: delivered.delivery_date });
  const own = [...routes, ...earlier].filter(({ courier_name }) => courier_name === gone.full_name);
  for (const { route_id, received_at } of own) if (!received_at) await receiveAdminCash(route_id);
  expect(cashHeld(db, gone)).toBe(0);

  // Picked up goods leave from the warehouse, the others from their store. The first store doesn't have to pack again.
  const { accessToken: bakery } = startBackend({ as: 'vendor', db });
  configureApi({ getToken: async () => bakery });
  const atBakery = async () => (await readVendorSuborder(bread!.id)).status;
  expect(await atBakery()).toBe('picked_up');
  for (const order of [waiting, carried]) take(db, order, couriers.sofia);
  expect(await atBakery()).toBe('picked_up');
  const fetched = routeOf(db, carried)!.stops.filter(({ order_id, part_id }) => order_id === carried.id && part_id);
  expect(fetched.map(({ part_id }) => part_id)).toEqual([bottle!.id]);
  for (const order of [waiting, carried]) bring(db, order, 'delivered', couriers.sofia);
  expect(brokenBooks(db)).toEqual([]);
});

test('an order with a store that never packs can change its window or go out without that part', async () => {
  const { db, accessToken } = startBackend({ as: 'admin' });
  configureApi({ getToken: async () => accessToken });
  const taken = () => {
    const order = buy(db, neighbours[0]!, [samples.plain, samples.soldOutInOneColour], { window: 'h15', pays: 'card' });
    take(db, order, couriers.sofia);
    return order;
  };
  const [late, begun] = [taken(), taken()];
  const [bread, bottle] = begun.parts;
  const storeByStore = [0, 1].flatMap((at) => [late, begun].map(({ parts }) => parts[at]!.id));
  expect(routeOf(db, late)!.stops.map(({ part_id }) => part_id)).toEqual([...storeByStore, null, null]);
  pack(db, begun, bread!);
  pickUp(db, begun, bread!, bread!.pickup_code);
  const move = (id: string) => moveAdminOrderWindow(id, { delivery_window: 'h16', note: 'La tienda se retrasa' });

  expect(await move(late.id)).toMatchObject({ status: 'waiting_for_courier', delivery_window: 'h16' });
  expect(routeOf(db, late)).toBeUndefined();

  expect(await getAdminOrder(begun.id)).toMatchObject({ can_move_window: false, can_cancel: false });
  await expect(move(begun.id)).rejects.toMatchObject({ status: 409 });
  const [reason] = await listCustomerCancelReasons();
  await cancelAdminOrderSuborder(begun.id, bottle!.id, { reason_id: reason!.reason_id, note: 'No abre' });
  bring(db, begun, 'delivered', couriers.sofia);
  expect(brokenBooks(db)).toEqual([]);
});

test('cancelling an order leaves out its packed part, which is still delivered', async () => {
  const { db, placed } = await order();
  const [reason] = await listCustomerCancelReasons();
  const cancel = () => cancelOrder(placed.id, { reason_id: reason!.reason_id });
  pack(db, placed, placed.parts[0]!);

  expect((await cancel()).suborders.map(({ status }) => status)).toEqual(['ready', 'cancelled']);
  await expect(cancel()).rejects.toMatchObject({ status: 409 });
});

test('a courier with an order is signalled when the customer changes the phone number', async () => {
  const { db, placed } = await order();
  take(db, placed, people.courier);
  const signal = jest.spyOn(db, 'signal');
  await changeOwnPhone({ phone: '0987654321' });
  expect(signal).toHaveBeenCalledWith(people.courier.id, { entity: 'courier_route', id: placed.id });
});
