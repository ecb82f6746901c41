import type { Asked, Handlers } from '../handler';
import type { User } from '../people';
import { onSale, summary } from './products';

export const tables = () => ({
  /** Product ids by customer, the latest first. */
  favourites: new Map<string, string[]>(),
});

export const handlers: Handlers = {
  listFavorites: (asked) => favouritesOf(asked, asked.user),
  addFavorite: (asked) => add(asked, asked.user, [asked.body.product_id]).products,
  removeFavorite(asked) {
    const { db, user, path } = asked;
    keep(
      asked,
      user,
      (db.favourites.get(user.id) ?? []).filter((id) => id !== path.product_id),
    );
    return favouritesOf(asked, user);
  },
  mergeDeviceFavorites: (asked) => add(asked, asked.user, asked.body.product_ids ?? []),
};

/** Adds the products that are on sale, and returns the ids of the others in `dropped`. */
function add(asked: Asked, user: User, ids: string[]) {
  const sold = new Set(onSale(asked.db).map(({ id }) => id));
  const held = asked.db.favourites.get(user.id) ?? [];
  const taken = ids.filter((id) => sold.has(id) && !held.includes(id));
  if (taken.length) keep(asked, user, [...new Set([...taken, ...held])]);
  return { products: favouritesOf(asked, user), dropped: ids.filter((id) => !sold.has(id)) };
}

function keep({ db }: Asked, user: User, ids: string[]) {
  db.favourites.set(user.id, ids);
  db.signal(user.id, { entity: 'favorite', id: user.id });
}

function favouritesOf(asked: Asked, user: User) {
  const sold = new Map(onSale(asked.db).map((product) => [product.id, product]));
  return (asked.db.favourites.get(user.id) ?? []).flatMap((id) => {
    const product = sold.get(id);
    return product ? summary(asked, product) : [];
  });
}
