import { act, waitFor } from '@testing-library/react-native';

import { listProducts } from '@/api/catalogue/catalogue';
import { asFavorite, type Favorite, favoritesGateway } from '@/api/favoritesGateway';
import { useSession } from '@/core/session/SessionProvider';
import { favoritesStorage } from '@/core/storage/storage';
import { useFavoritesModel } from '@/features/favorites/model/useFavoritesModel';

import type { Db } from '../../../../backend/db';
import { PASSWORD, people } from '../../../../backend/people';
import { renderModel } from '../../../../test/renderModel';

const useApp = () => ({
  ...useSession(),
  favorites: useFavoritesModel({ gateway: favoritesGateway, storage: favoritesStorage }),
});
type App = { model: ReturnType<typeof useApp> };

const some = async () => (await listProducts({ per_page: 3 })).items.map(asFavorite);
const ids = ({ model }: App) => model.favorites.products.map(({ id }) => id);
const toggle = ({ model }: App, favorite: Favorite) => act(() => model.favorites.toggle(favorite));

/** Doesn't wait for the answer. */
function press({ model }: App, favorite: Favorite) {
  let toggled = Promise.resolve();
  act(() => void (toggled = model.favorites.toggle(favorite)));
  return toggled;
}

/** Delays the next answer until the returned function is called. */
function heldBack({ switches }: Db, operation: 'addFavorite' | 'mergeDeviceFavorites', fault = {}) {
  let release = () => {};
  const wait = new Promise<void>((resolve) => (release = resolve));
  switches.set(operation, { ...fault, wait, times: 1 });
  return release;
}

beforeEach(() => favoritesStorage.clear());

test("at sign-in, a guest's favourites are merged into the account's, which tells how many aren't sold any more", async () => {
  const app = await renderModel(useApp);
  const [first, second, third] = await some();
  for (const one of [first!, second!, third!]) await toggle(app, one);
  expect(ids(app)).toEqual([third!.id, second!.id, first!.id]);
  app.db.products.delete(second!.id);

  await act(() => app.model.signInWithPassword(people.customer.email, PASSWORD));
  await waitFor(() => expect(ids(app)).toEqual([third!.id, first!.id]));
  expect(app.model.favorites.dropped).toBe(1);
  expect(await favoritesStorage.get()).toBeNull();
});

test('a toggle that fails leaves the list as it was, also one that is still loading', async () => {
  const app = await renderModel(useApp, { as: 'customer' });
  const [kept, refused] = await some();
  await toggle(app, kept!);

  const answer = heldBack(app.db, 'addFavorite', { refuse: { status: 500 } });
  const toggled = press(app, refused!);
  expect(ids(app)).toEqual([refused!.id, kept!.id]);
  answer();
  await act(() => expect(toggled).rejects.toThrow('500'));
  expect(ids(app)).toEqual([kept!.id]);
  expect(app.model.favorites.failure).toMatchObject({ status: 500 });

  for (const operation of ['listFavorites', 'mergeDeviceFavorites', 'addFavorite'] as const)
    app.db.switches.set(operation, { lose: 'request' });
  const lost = await renderModel(useApp, { as: 'customer', db: app.db });
  await waitFor(() => expect(lost.model.favorites.failure).not.toBeNull());
  await act(() => expect(lost.model.favorites.toggle(refused!)).rejects.toThrow('Network'));
  expect(lost.model.favorites).toMatchObject({ products: [], loading: true });
  lost.db.switches.clear();
  await waitFor(() => expect(ids(lost)).toEqual([kept!.id]));
});

test('of two quick hearts, the second stays lit when only the first is answered', async () => {
  const app = await renderModel(useApp, { as: 'customer' });
  const [first, second] = await some();
  const known = () => app.db.favourites.get(people.customer.id);

  const answerFirst = heldBack(app.db, 'addFavorite');
  const toggled = press(app, first!);
  await waitFor(() => expect(known()).toEqual([first!.id]));
  const answerSecond = heldBack(app.db, 'addFavorite');
  const toggledToo = press(app, second!);

  answerFirst();
  await act(() => toggled);
  expect(ids(app)).toEqual([second!.id, first!.id]);
  answerSecond();
  await act(() => toggledToo);
  expect(ids(app)).toEqual([second!.id, first!.id]);
});

test('a customer who signs out during the merge keeps the favourites on the device', async () => {
  const app = await renderModel(useApp);
  const [first] = await some();
  await toggle(app, first!);
  const answer = heldBack(app.db, 'mergeDeviceFavorites');
  await act(() => app.model.signInWithPassword(people.customer.email, PASSWORD));
  await waitFor(() => expect(app.requests()).toContain('POST /api/favorites/merge'));
  await act(() => app.model.signOut());
  await act(async () => answer());
  expect(ids(app)).toEqual([first!.id]);
  expect(await favoritesStorage.get()).toContain(first!.id);
});

test("a store's account keeps its favourites on the device", async () => {
  const app = await renderModel(useApp, { as: 'vendor' });
  const [first] = await some();
  await toggle(app, first!);
  expect(ids(app)).toEqual([first!.id]);
  await toggle(app, first!);
  expect(await favoritesStorage.get()).toBeNull();
  expect(app.requests().filter((request) => request.includes('favorites'))).toEqual([]);
});
