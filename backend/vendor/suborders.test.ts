import {
  listVendorSuborders,
  readVendorSuborder,
  registerSuborderInvoice,
} from '@/api/vendor-suborders/vendor-suborders';
import { configureApi } from '@/core/server/transport';

import { startBackend } from '../../test/startBackend';
import { closePeriod, paySettlement } from '../books/settlements';
import { samples } from '../catalogue/samples';
import { DAY } from '../clock';
import { buy } from '../history/buy';
import { bring } from '../orders/progress';
import { people } from '../people';

test("a store's list has parts to pack first, then packed ones, then the rest, the newest first", async () => {
  const { db, accessToken } = startBackend({ as: 'vendor' });
  configureApi({ getToken: async () => accessToken });
  buy(db, people.customer, [samples.plain], { window: 'h08' });
  bring(db, buy(db, people.customer, [samples.plain], { window: 'h08' }), 'ready');

  const { items } = await listVendorSuborders({ immediate: false, per_page: 100 });
  const stages = ['pending', 'ready'].map((stage) => items.filter(({ status }) => status === stage));
  const due = stages.map((rows) => rows.map((row) => `${row.delivery_date} ${row.delivery_window}`));
  const rest = items.slice(stages.flat().length);
  const placed = rest.map(({ placed_at }) => placed_at);
  expect(items).toEqual([...stages.flat(), ...rest]);
  expect([due, placed]).toEqual([due.map((days) => days.toSorted()), placed.toSorted().toReversed()]);
  expect(due.map(({ length }) => length > 1)).toEqual([true, true]);
});

test('among its delivered parts, a store first sees those that lack its invoice number', async () => {
  const { db, accessToken } = startBackend({ as: 'vendor' });
  configureApi({ getToken: async () => accessToken });
  const [older, newer] = [1, 2].map(() => buy(db, people.customer, [samples.plain]));
  for (const order of [older!, newer!]) bring(db, order, 'delivered');
  await registerSuborderInvoice(newer!.parts[0]!.id, { invoice_number: '001-002-000000001' });

  const { items } = await listVendorSuborders({ status: 'delivered', per_page: 100 });
  const numbers = items.map(({ order_number }) => order_number);
  expect(numbers.indexOf(older!.number)).toBeLessThan(numbers.indexOf(newer!.number));
});

test('a store can correct its invoice number until it is paid', async () => {
  const { db, accessToken } = startBackend({ as: 'vendor' });
  configureApi({ getToken: async () => accessToken });
  const order = buy(db, people.customer, [samples.plain]);
  bring(db, order, 'delivered');
  const { id, vendor_id } = order.parts[0]!;
  const write = (end: number) => registerSuborderInvoice(id, { invoice_number: `001-002-00000000${end}` });
  await write(1);
  db.clock.advance(1000);

  const settlement = closePeriod(db, { vendor_id, period_start: db.clock.text(-DAY), period_end: db.clock.text() });
  expect(await write(2)).toMatchObject({ settled: false, can_invoice: true });
  paySettlement(db, settlement);
  expect(await readVendorSuborder(id)).toMatchObject({ settled: true, invoice_number: '001-002-000000002' });
  await expect(write(3)).rejects.toMatchObject({ status: 409 });
});

test("a part shows its store's margin, also when the commission is rounded to cents", async () => {
  const { db, accessToken } = startBackend({ as: 'vendor' });
  configureApi({ getToken: async () => accessToken });
  db.stores.get(people.vendor.vendor_id!)!.margin = 15;
  const { parts } = buy(db, people.customer, [samples.plain]);
  expect(await readVendorSuborder(parts[0]!.id)).toMatchObject({
    products_total: '1.50',
    commission_amount: '0.22',
    commission_pct: '15.00',
  });
});
