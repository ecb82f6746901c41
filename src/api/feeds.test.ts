import { act, cleanup, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { useProductFeed, type ProductFeedQuery } from '@/api/useProductFeed';
import { useRelatedFeed } from '@/api/useRelatedFeed';
import { refreshAll } from '@/core/server/cache';

import { onSale } from '../../backend/catalogue/products';
import { samples } from '../../backend/catalogue/samples';
import { createDb } from '../../backend/db';
import { fixedId } from '../../backend/fixedId';
import { renderModel } from '../../test/renderModel';

const idsOf = (items: { id: string }[]) => items.map(({ id }) => id);

test('a feed lists every product once, keeps its products while new filters load, and survives a failed page', async () => {
  const app = await renderModel(() => {
    const [query, narrow] = useState<ProductFeedQuery>({ onOffer: false, colors: [], sort: 'sold', perPage: 100 });
    return { ...useProductFeed(query), narrow };
  });
  const settled = () => waitFor(() => expect(app.model).toMatchObject({ isLoading: false, isLoadingMore: false }));
  const more = () =>
    act(async () => {
      app.model.more();
      app.model.more();
    });
  await settled();
  expect(app.model.items).toHaveLength(100);
  const [first] = [...app.db.products.values()];
  app.db.products.set('new', { ...first!, id: fixedId('new'), sold: -1 }); // moves the last of this page to the next

  app.db.switches.set('listProducts', { lose: 'request' });
  await more();
  await waitFor(() => expect(app.model.isLoadingMore).toBe(false), { timeout: 3000 });
  expect(app.model).toMatchObject({ isError: false, hasMore: true });
  app.db.switches.clear();

  while (app.model.hasMore) {
    await more();
    await settled();
  }
  const all = idsOf(app.model.items);
  expect(all).toHaveLength(app.model.total);
  expect(new Set(all).size).toBe(all.length);
  const pages = () => app.requests().filter((one) => one.includes('/api/products'));
  expect(pages()[0]).toMatch(/^GET \/api\/products\?sort=sold&per_page=100&seed=[0-9a-z]{1,8}&page=1$/);
  const read = 2 + Math.ceil(all.length / 100); // the lost page was asked for twice
  expect(pages()).toHaveLength(read);

  await act(() => app.cache.invalidateQueries());
  expect(pages()).toHaveLength(read);
  await act(() => refreshAll(app.cache));
  expect(pages()).toHaveLength(read + 1);
  expect(app.model.items).toHaveLength(100);

  app.db.products.get('new')!.name = 'Renombrado';
  await act(async () => {
    void refreshAll(app.cache);
    app.model.more();
  });
  await waitFor(() => expect(app.model.items.length).toBeGreaterThan(100));
  const held = app.model.items;
  expect(held.map(({ name }) => name)).toContain('Renombrado');

  act(() => app.model.narrow({ search: 'no hay tal cosa' }));
  expect(app.model).toMatchObject({ isLoading: false, items: { length: held.length } });
  await waitFor(() => expect(app.model).toMatchObject({ items: [], total: 0, hasMore: false, isError: false }));
});

test('a feed that is unmounted during a refetch leaves nothing in the cache', async () => {
  const app = await renderModel(() => useProductFeed());
  await waitFor(() => expect(app.model.hasMore).toBe(true));
  await act(async () => {
    void refreshAll(app.cache);
    app.model.more();
    cleanup();
  });
  expect(app.cache.getQueryCache().findAll({ queryKey: ['/api/products'] })).toEqual([]);
});

test('related products are those of the category, then all others, each once and without the product itself', async () => {
  const db = createDb();
  const own = [...db.products.values()].find(({ slug }) => slug === samples.plain)!;
  const { slug } = db.categories.get(own.category_id)!;
  const siblings = onSale(db).filter(({ category_id }) => category_id === own.category_id);
  const app = await renderModel(() => useRelatedFeed(slug, own.id), { db });

  while (app.model.hasMore) {
    await act(async () => app.model.more());
    await waitFor(() => expect(app.model).toMatchObject({ isLoading: false, isLoadingMore: false }));
  }
  const shown = idsOf(app.model.items);
  expect(new Set([...shown, own.id]).size).toBe(onSale(db).length);
  expect(shown).toHaveLength(app.model.total);
  expect(new Set(shown.slice(0, siblings.length - 1))).toEqual(new Set(idsOf(siblings.filter((one) => one !== own))));
});
