import { randomUUID } from 'node:crypto';

import type { AdminCoupon } from '../../src/api/types/adminCoupon';
import type { Collection as CollectionRecord } from '../../src/api/types/collection';
import type { FeaturedProduct } from '../../src/api/types/featuredProduct';
import { addressOf } from '../addressOf';
import { type Banner, bannerView, bannersInOrder, type Collection, liveBanner } from '../catalogue/home';
import { onSale } from '../catalogue/products';
import type { Db } from '../db';
import { publish } from '../editing/photos';
import { found, need, Refusal, refusal, type Context, type Handlers } from '../handler';
import { amount, cents } from '../money';
import type { User } from '../people';

const BARE_BANNER = {
  subtitle: null,
  picture: null,
  target_id: null,
  target_url: null,
  starts_at: null,
  ends_at: null,
};

export const handlers: Handlers = {
  listAdminBanners: (context) =>
    bannersInOrder(storefrontOf(context)).map((banner) => adminBannerView(context, banner)),
  createAdminBanner: (context) => keepBanner(context, { id: randomUUID(), ...BARE_BANNER, ...context.body }),
  updateAdminBanner(context) {
    const banner = found(storefrontOf(context).banners.get(context.path.banner_id));
    return keepBanner(
      context,
      withChanges(banner, context.body, ['subtitle', 'target_id', 'target_url', 'starts_at', 'ends_at']),
    );
  },
  deleteAdminBanner(context) {
    const { banners } = storefrontOf(context);
    banners.delete(found(banners.get(context.path.banner_id)).id);
  },
  attachAdminBannerImage(context) {
    const banner = found(storefrontOf(context).banners.get(context.path.banner_id));
    banner.picture = publish(context.db, context.body.file);
  },

  listAdminFeatured: (context) => featuredView(context, storefrontOf(context).featured),
  featureAdminProduct(context) {
    const db = storefrontOf(context);
    const { id } = found(onSale(db).find((product) => product.id === context.body.product_id));
    if (!db.featured.includes(id)) db.featured.push(id);
    return featuredView(context, db.featured).find(({ product_id }) => product_id === id)!;
  },
  reorderAdminFeatured(context) {
    const db = storefrontOf(context);
    const present = db.featured.filter((id) => db.products.has(id));
    const { order } = context.body;
    if (String(order.toSorted()) !== String(present.toSorted())) throw new Refusal(409, 'Not the featured products');
    db.featured = order;
    return featuredView(context, order);
  },
  unfeatureAdminProduct(context) {
    const db = storefrontOf(context);
    db.featured = db.featured.filter((id) => id !== context.path.product_id);
    return featuredView(context, db.featured);
  },

  listAdminCollections: (context) =>
    inOrder(storefrontOf(context).collections).map((one) => collectionView(context.db, one)),
  createAdminCollection: (context) =>
    keepCollection(storefrontOf(context), {
      id: randomUUID(),
      subtitle: null,
      category_ids: [],
      ...context.body,
    }),
  updateAdminCollection(context) {
    const collection = found(storefrontOf(context).collections.get(context.path.collection_id));
    return keepCollection(context.db, withChanges(collection, context.body, ['subtitle']));
  },
  deleteAdminCollection(context) {
    const { collections } = storefrontOf(context);
    collections.delete(found(collections.get(context.path.collection_id)).id);
  },

  listAdminCoupons: (context) => [...storefrontOf(context).coupons.values()].reverse(),
  createAdminCoupon(context) {
    const db = storefrontOf(context);
    if ([...db.coupons.values()].some(({ code }) => code === context.body.code))
      throw new Refusal(409, 'The code is taken');
    const unbounded = { min_purchase: '0', max_uses: null, uses_per_customer: null, starts_at: null, expires_at: null };
    return keepCoupon(db, {
      id: randomUUID(),
      currency: db.shop.currency,
      uses: 0,
      ...unbounded,
      ...context.body,
    });
  },
  updateAdminCoupon(context) {
    const coupon = found(storefrontOf(context).coupons.get(context.path.coupon_id));
    return keepCoupon(
      context.db,
      withChanges(coupon, context.body, ['max_uses', 'uses_per_customer', 'starts_at', 'expires_at']),
    );
  },
};

/** The database. Throws a 403 unless the user can manage the storefront. */
export function storefrontOf({ db, user }: { db: Db; user: User }) {
  need(user, 'storefront.manage');
  return db;
}

/** Null clears the fields in `mayBeEmpty` and leaves the others as they are. */
const withChanges = <Row>(row: Row, changes: object, mayBeEmpty: string[]): Row => ({
  ...row,
  ...Object.fromEntries(
    Object.entries(changes).filter(([field, value]) => value !== null || mayBeEmpty.includes(field)),
  ),
});

const inOrder = <Row extends { position: number }>(table: Map<string, Row>) =>
  [...table.values()].toSorted((one, other) => one.position - other.position);

function keepBanner(context: Context & { user: User }, banner: Banner) {
  const db = storefrontOf(context);
  const { target, target_id, target_url } = banner;
  if (!(target === 'url' ? target_url : target_id)) throw refusal(422, 'target', 'target');
  if (target !== 'url') found((target === 'category' ? db.categories : db.products).get(target_id!));
  db.banners.set(banner.id, banner);
  return adminBannerView(context, banner);
}

function adminBannerView(context: Context, banner: Banner) {
  const { target_id, position, active, starts_at, ends_at } = banner;
  const live = banner === liveBanner(context.db);
  return { ...bannerView(context, banner), target_id, position, active, starts_at, ends_at, live };
}

function featuredView({ db, headers }: Context, ids: string[]): FeaturedProduct[] {
  const sold = onSale(db);
  return ids
    .flatMap((id) => db.products.get(id) ?? [])
    .map((product, at) => ({
      product_id: product.id,
      name: product.name,
      slug: product.slug,
      image_url: product.pictures[0] ? addressOf(headers, product.pictures[0]) : null,
      position: at + 1,
      on_sale: sold.includes(product),
    }));
}

function keepCollection(db: Db, collection: Collection) {
  for (const id of collection.category_ids) found(db.categories.get(id));
  db.collections.set(collection.id, collection);
  return collectionView(db, collection);
}

const collectionView = (db: Db, { category_ids, ...collection }: Collection): CollectionRecord => ({
  ...collection,
  categories: category_ids
    .flatMap((id) => db.categories.get(id) ?? [])
    .map(({ id, name, slug }) => ({ id, name, slug })),
});

function keepCoupon(db: Db, typed: AdminCoupon) {
  if (typed.type === 'percentage' && Number(typed.value) > 100) throw refusal(422, 'value', 'value');
  const coupon = { ...typed, value: amount(cents(typed.value)), min_purchase: amount(cents(typed.min_purchase)) };
  db.coupons.set(coupon.id, coupon);
  return coupon;
}
