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

test('a desk begins with what is due first, and ends with the latest of what is done', async () => {
  const { db, accessToken } = startBackend({ as: 'vendor' });
  configureApi({ getToken: async () => accessToken });
  buy(db, people.customer, [samples.plain], { window: 'h08' });

  const { items } = await listVendorSuborders({ immediate: false, per_page: 100 });
  const waits = items.map(({ status }) => status === 'pending' || status === 'ready');
  const waiting = items.slice(0, waits.indexOf(false));
  const due = waiting.map(({ delivery_date, delivery_window }) => `${delivery_date} ${delivery_window}`);
  const placed = items.slice(waiting.length).map(({ placed_at }) => placed_at);
  expect(due.length).toBe(waits.filter(Boolean).length);
  expect([due, placed]).toEqual([due.toSorted(), placed.toSorted().toReversed()]);
});

test("an invoice's number can be corrected until its period is paid", async () => {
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
