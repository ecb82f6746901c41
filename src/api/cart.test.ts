import { act, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { cartGateway, type CartLine } from '@/api/cartGateway';
import { useCartProducts } from '@/api/cartProducts';
import { getProduct } from '@/api/catalogue/catalogue';
import { asVariantLine } from '@/api/products';

import { countStock } from '../../backend/books/stock';
import { samples } from '../../backend/catalogue/samples';
import { createDb } from '../../backend/db';
import { ACCESS_LASTS } from '../../backend/sessions';
import { renderModel } from '../../test/renderModel';

const bySlug = (db: ReturnType<typeof createDb>, slug: string) =>
  [...db.products.values()].find((product) => product.slug === slug)!;

async function lineOf(slug: string, at = 0): Promise<CartLine> {
  const product = await getProduct(slug);
  return { ...asVariantLine(product, product.variants[at]!), quantity: 1 };
}

test("a guest's cart of 150 lines is merged in several requests, and every shortened line is reported", async () => {
  const { db } = await renderModel(() => null, { as: 'customer' });
  db.clock.advance(ACCESS_LASTS); // the merge has to renew the access token first
  const [first, second] = [bySlug(db, samples.lastOne), bySlug(db, samples.lastThree)];
  const others = [...db.products.values()].filter((product) => product !== first && product !== second);
  const wanted = [first, ...others.slice(0, 148), second].map(({ variants }) => variants[0]!);
  for (const variant of wanted.slice(1, -1)) countStock(db, variant, 2000);

  const report = await cartGateway.merge([
    ...wanted.map(({ id }) => ({ variantId: id, quantity: 1000 })),
    { variantId: first.id, quantity: 1 },
  ]);
  expect(report.trimmed).toEqual([
    { variantId: first.variants[0]!.id, productName: first.name, asked: 999, kept: 1 },
    { variantId: second.variants[0]!.id, productName: second.name, asked: 999, kept: 3 },
  ]);
  expect(report.dropped).toEqual([{ variantId: first.id, productName: null, reason: 'gone' }]);
  expect(report.lines).toHaveLength(150);
  expect(await cartGateway.merge([])).toEqual({ lines: await cartGateway.read(), dropped: [], trimmed: [] });
});

test('only the cheapest variant shows a struck price', async () => {
  const db = createDb();
  const ends_at = db.clock.text(60_000);
  const [cheap, dear] = bySlug(db, samples.sizesWithPrices).variants;
  Object.assign(cheap!, { price: 1000, offer: { price: 800, ends_at } });
  Object.assign(dear!, { price: 2000, offer: null });

  await renderModel(() => null, { db });
  const lines = [await lineOf(samples.sizesWithPrices), await lineOf(samples.sizesWithPrices, 1)];
  expect(lines).toMatchObject([
    { price: '8.00', compareAt: '10.00', offerEndsAt: ends_at },
    { price: '20.00', compareAt: null, offerEndsAt: null },
  ]);

  // An earlier version of the app stored neither offers nor descriptions.
  const former = lines.map((line) => ({
    ...line,
    compareAt: undefined,
    productDescription: undefined,
    offerEndsAt: null,
  }));
  const app = await renderModel(() => useCartProducts(former), { db });
  await waitFor(() => expect(former.map(app.model.renewed)).toEqual(lines));
});

test('a closed store is told once its product is read', async () => {
  const app = await renderModel(() => {
    const [lines, put] = useState<CartLine[]>([]);
    return { put, ...useCartProducts(lines) };
  });
  expect(app.model.doorShut).toBe(false);

  const [open, closed] = [await lineOf(samples.plain), await lineOf(samples.fromTheClosedStore)];
  const unknown = { ...open, productSlug: 'no-existe' };
  for (const [lines, shut] of [
    [[open, open], false],
    [[open, closed], true],
    [[open, unknown], null],
    [[closed, unknown], true],
  ] as const) {
    act(() => app.model.put([...lines]));
    await waitFor(() => expect(app.model.doorShut).toBe(shut));
  }
});
