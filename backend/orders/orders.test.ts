import { closeOwnAccount, readAccountClosure, signInWithGoogle } from '@/api/auth/auth';
import { addToCart } from '@/api/cart/cart';
import { listOrders, placeOrder } from '@/api/orders/orders';
import { listReturnReasons, openReturn } from '@/api/returns/returns';
import { readTracking } from '@/api/tracking/tracking';
import { configureApi } from '@/core/transport';

import { startBackend } from '../../test/startBackend';
import { samples } from '../catalogue/samples';
import { DAY, MINUTE } from '../clock';
import { fixedId } from '../fixedId';
import { people } from '../people';
import { moveClaim } from './claims';
import { statusOf } from './order';
import { bring, callOffByStore, failAtTheDoor, pickUp } from './progress';

/** Elena has ordered from two stores. */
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

test('what the customer does not decide in time is decided, and the goods are for sale again', async () => {
  const { db, placed, variants } = await order();
  const [orchid, bread] = placed.parts;
  const now = () => ({ status: statusOf(placed), waits: !!(placed.decision_due_at ?? placed.failure) });

  callOffByStore(db, placed, orchid!, 'Se marchitó');
  expect(now()).toEqual({ status: 'partially_cancelled', waits: true });
  expect(variants[0]!.stock).toBe(1);
  db.clock.advance(30 * MINUTE);
  expect(now()).toEqual({ status: 'partially_cancelled', waits: false });

  bring(db, placed, 'picked_up');
  failAtTheDoor(db, placed, 'Nadie abrió');
  expect(now()).toEqual({ status: 'failed', waits: true });
  const left = variants[1]!.stock;
  db.clock.advance(DAY);
  expect(now()).toEqual({ status: 'cancelled', waits: false });
  expect(variants[1]!.stock).toBe(left + bread!.items[0]!.quantity);
});

test('an account closes once its order and its return are settled, and then nobody is behind it', async () => {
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

test('the steps that are done come first, whichever store the courier visits first', async () => {
  const { db, placed } = await order();
  const second = placed.parts[1]!;
  bring(db, placed, 'taken');
  pickUp(db, placed, second, second.pickup_code);

  const { milestones } = await readTracking(placed.id);
  expect(milestones.map(({ done }) => done)).toEqual([true, true, true, true, false, false, false]);
  expect(milestones[3]!.place_name).toBe(db.stores.get(second.vendor_id)!.name);
});
