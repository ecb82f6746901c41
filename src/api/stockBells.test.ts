import { act, waitFor } from '@testing-library/react-native';

import { useGetProduct } from '@/api/catalogue/catalogue';
import { useCardBell, useNotifyMe, useVariantBell } from '@/api/stockBells';
import { useMayBuy, useSession } from '@/core/session/SessionProvider';

import { countStock } from '../../backend/books/stock';
import { samples } from '../../backend/catalogue/samples';
import { createDb } from '../../backend/db';
import { people, PASSWORD } from '../../backend/people';
import { renderModel } from '../../test/renderModel';

const onFailure = jest.fn();
beforeEach(() => onFailure.mockClear());
const useShopper = () => ({ signedIn: useSession().status === 'signedIn', mayBuy: useMayBuy(), onFailure });

/** A product of which only the first `left` variants are in stock. */
function soldOut(left = 0) {
  const db = createDb();
  const { slug, variants } = [...db.products.values()].find((product) => product.slug === samples.sizes)!;
  variants.slice(left).forEach((variant) => countStock(db, variant, 0));
  return { db, slug, ids: variants.map(({ id }) => id), names: variants.map(({ name }) => name) };
}

test('a guest who presses a bell waits for all variants after signing in', async () => {
  const { db, slug, ids } = soldOut();
  const app = await renderModel(() => useCardBell(slug, false, useShopper()), { db });
  act(() => app.model.press());
  expect(app.model).toMatchObject({ waiting: false, wall: { open: true } });

  await act(() => app.session.signInWithPassword(people.customer.email, PASSWORD));
  expect(app.requests().join()).not.toContain('/api/products');
  act(() => app.model.wall.onSignedIn());
  await waitFor(() => expect(app.model).toMatchObject({ waiting: true, busy: false, wall: { open: false } }));
  expect([...db.stockAlerts.get(people.customer.id)!]).toEqual(ids);
  expect(onFailure).not.toHaveBeenCalled();

  act(() => app.model.press());
  await waitFor(() => expect(app.model).toMatchObject({ waiting: false, busy: false }));
  expect(db.stockAlerts.get(people.customer.id)!.size).toBe(0);
});

test('a bell that failed halfway sends only the missing variants at the next press', async () => {
  const { db, slug, ids } = soldOut();
  const app = await renderModel(() => useNotifyMe(useGetProduct(slug).data, useShopper()), { db, as: 'customer' });
  await waitFor(() => expect(app.model.offered).toBe(true));
  db.stockAlerts.set(people.customer.id, new Set([ids[0]!]));
  await act(() => app.cache.invalidateQueries());
  const asked = () => app.requests().filter((one) => one === 'POST /api/stock-alerts').length;

  db.switches.set('watchVariant', { refuse: { status: 404 }, times: 1 });
  act(() => app.model.press());
  await waitFor(() => expect(app.model).toMatchObject({ busy: false, waiting: false }));
  expect(onFailure).toHaveBeenCalledTimes(1);
  expect(asked()).toBe(1);
  act(() => app.model.press());
  await waitFor(() => expect(app.model).toMatchObject({ busy: false, waiting: true }));
  expect(onFailure).toHaveBeenCalledTimes(1);
  expect(asked()).toBe(ids.length);
});

test.each([
  ['some variants are sold out', 1, 'customer', true],
  ['all are', 0, 'customer', false],
  ['none is', 9, 'customer', false],
  ['a store looks at it', 1, 'vendor', false],
] as const)('the bell beside the variants, when %s', async (_, left, as, offered) => {
  const { db, slug, names } = soldOut(left);
  const app = await renderModel(() => useVariantBell(useGetProduct(slug).data?.variants ?? [], useShopper()), {
    db,
    as,
  });
  await waitFor(() => expect(app.model).toMatchObject({ offered, gone: names.slice(left) }));
});
