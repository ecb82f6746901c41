import { samples } from '../catalogue/samples';
import { createDb } from '../db';
import { buy } from '../history/buy';
import { people } from '../people';

test('coins pay for a shipping, and are kept while it costs nothing', () => {
  const db = createDb();
  const { id } = people.customer;
  db.coins.set(id, 120);
  db.shop.shipping_flat = '0.00';
  buy(db, people.customer, [samples.plain]);
  expect(db.coins.get(id)).toBe(120);
  db.shop.shipping_flat = '2.50';
  buy(db, people.customer, [samples.plain]);
  expect(db.coins.get(id)).toBe(20);
});
