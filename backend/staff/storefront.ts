import { randomUUID } from 'node:crypto';

import type { AdminCoupon } from '../../src/api/types/adminCoupon';
import type { Collection as CollectionRecord } from '../../src/api/types/collection';
import type { FeaturedProduct } from '../../src/api/types/featuredProduct';
import { addressOf } from '../addressOf';
import { type Banner, bannerView, bannersInOrder, type Collection, liveBanner } from '../catalogue/home';
import { onSale } from '../catalogue/products';
import type { Db } from '../db';
import { publish } from '../editing/photos';
import { found, need, Refusal, refusal, type Asked, type Handlers } from '../handler';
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
  listAdminBanners: (asked) => bannersInOrder(storefrontOf(asked)).map((banner) => adminBannerView(asked, banner)),
  createAdminBanner: (asked) => keepBanner(asked, { id: randomUUID(), ...BARE_BANNER, ...asked.body }),
  updateAdminBanner(asked) {
    const banner = found(storefrontOf(asked).banners.get(asked.path.banner_id));
    return keepBanner(
      asked,
      changed(banner, asked.body, ['subtitle', 'target_id', 'target_url', 'starts_at', 'ends_at']),
    );
  },
  deleteAdminBanner(asked) {
    const { banners } = storefrontOf(asked);
    banners.delete(found(banners.get(asked.path.banner_id)).id);
  },
  attachAdminBannerImage(asked) {
    const banner = found(storefrontOf(asked).banners.get(asked.path.banner_id));
    banner.picture = publish(asked.db, asked.body.file);
  },

  listAdminFeatured: (asked) => featuredView(asked, storefrontOf(asked).featured),
  featureAdminProduct(asked) {
    const db = storefrontOf(asked);
    const { id } = found(onSale(db).find((product) => product.id === asked.body.product_id));
    if (!db.featured.includes(id)) db.featured.push(id);
    return featuredView(asked, db.featured).find(({ product_id }) => product_id === id)!;
  },
  reorderAdminFeatured(asked) {
    const db = storefrontOf(asked);
    const present = db.featured.filter((id) => db.products.has(id));
    const { order } = asked.body;
    if (String(order.toSorted()) !== String(present.toSorted())) throw new Refusal(409, 'Not the featured products');
    db.featured = order;
    return featuredView(asked, order);
  },
  unfeatureAdminProduct(asked) {
    const db = storefrontOf(asked);
    db.featured = db.featured.filter((id) => id !== asked.path.product_id);
    return featuredView(asked, db.featured);
  },

  listAdminCollections: (asked) => inOrder(storefrontOf(asked).collections).map((one) => collectionView(asked.db, one)),
  createAdminCollection: (asked) =>
    keepCollection(storefrontOf(asked), {
      id: randomUUID(),
      subtitle: null,
      category_ids: [],
      ...asked.body,
    }),
  updateAdminCollection(asked) {
    const collection = found(storefrontOf(asked).collections.get(asked.path.collection_id));
    return keepCollection(asked.db, changed(collection, asked.body, ['subtitle']));
  },
  deleteAdminCollection(asked) {
    const { collections } = storefrontOf(asked);
    collections.delete(found(collections.get(asked.path.collection_id)).id);
  },

  listAdminCoupons: (asked) => [...storefrontOf(asked).coupons.values()].reverse(),
  createAdminCoupon(asked) {
    const db = storefrontOf(asked);
    if ([...db.coupons.values()].some(({ code }) => code === asked.body.code))
      throw new Refusal(409, 'The code is taken');
    const unbounded = { min_purchase: '0', max_uses: null, uses_per_customer: null, starts_at: null, expires_at: null };
    return keepCoupon(db, {
      id: randomUUID(),
      currency: db.shop.currency,
      uses: 0,
      ...unbounded,
      ...asked.body,
    });
  },
  updateAdminCoupon(asked) {
    const coupon = found(storefrontOf(asked).coupons.get(asked.path.coupon_id));
    return keepCoupon(
      asked.db,
      changed(coupon, asked.body, ['max_uses', 'uses_per_customer', 'starts_at', 'expires_at']),
    );
  },
};

/** The database. Throws a 403 unless the user can manage the storefront. */
export function storefrontOf({ db, user }: { db: Db; user: User }) {
  need(user, 'storefront.manage');
  return db;
}

/** Null clears the fields in `mayBeEmpty` and leaves the others as they are. */
const changed = <Row>(row: Row, changes: object, mayBeEmpty: string[]): Row => ({
  ...row,
  ...Object.fromEntries(
    Object.entries(changes).filter(([field, value]) => value !== null || mayBeEmpty.includes(field)),
  ),
});

const inOrder = <Row extends { position: number }>(table: Map<string, Row>) =>
  [...table.values()].toSorted((one, other) => one.position - other.position);

function keepBanner(asked: Asked & { user: User }, banner: Banner) {
  const db = storefrontOf(asked);
  const { target, target_id, target_url } = banner;
  if (!(target === 'url' ? target_url : target_id)) throw refusal(422, 'target', 'target');
  if (target !== 'url') found((target === 'category' ? db.categories : db.products).get(target_id!));
  db.banners.set(banner.id, banner);
  return adminBannerView(asked, banner);
}

function adminBannerView(asked: Asked, banner: Banner) {
  const { target_id, position, active, starts_at, ends_at } = banner;
  const live = banner === liveBanner(asked.db);
  return { ...bannerView(asked, banner), target_id, position, active, starts_at, ends_at, live };
}

function featuredView({ db, headers }: Asked, ids: string[]): FeaturedProduct[] {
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
