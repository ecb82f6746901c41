/*
 * Keeps each customer's favourite products as an ordered list of ids and answers with product
 * summaries. Single adds and merges from a device share one path, which takes only products on
 * sale that are not yet held. Each stored change also signals the customer.
 */
import type { Context, Handlers } from '../handler';
import type { User } from '../people';
import { onSale, summary } from './products';

export const tables = () => ({
  /** Product ids by customer, the latest first. */
  favourites: new Map<string, string[]>(),
});

export const handlers: Handlers = {
  listFavorites: (context) => favouritesOf(context, context.user),
  addFavorite: (context) => add(context, context.user, [context.body.product_id]).products,
  removeFavorite(context) {
    const { db, user, path } = context;
    keep(
      context,
      user,
      (db.favourites.get(user.id) ?? []).filter((id) => id !== path.product_id),
    );
    return favouritesOf(context, user);
  },
  mergeDeviceFavorites: (context) => add(context, context.user, context.body.product_ids ?? []),
};

/** Adds the products that are on sale, and returns the ids of the others in `dropped`. */
function add(context: Context, user: User, ids: string[]) {
  const sold = new Set(onSale(context.db).map(({ id }) => id));
  const held = context.db.favourites.get(user.id) ?? [];
  const taken = ids.filter((id) => sold.has(id) && !held.includes(id));
  // New ids go in front, and the set drops repeats: holding [a] and adding [b, b, a] stores [b,
  // a]. With nothing new, there is no write and no signal.
  if (taken.length) keep(context, user, [...new Set([...taken, ...held])]);
  return { products: favouritesOf(context, user), dropped: ids.filter((id) => !sold.has(id)) };
}

function keep({ db }: Context, user: User, ids: string[]) {
  db.favourites.set(user.id, ids);
  db.signal(user.id, { entity: 'favorite', id: user.id });
}

function favouritesOf(context: Context, user: User) {
  const sold = new Map(onSale(context.db).map((product) => [product.id, product]));
  // Ids no longer on sale are left out of the answer but stay stored, so they show again if the
  // product returns.
  return (context.db.favourites.get(user.id) ?? []).flatMap((id) => {
    const product = sold.get(id);
    return product ? summary(context, product) : [];
  });
}
