import type { Product as ProductRecord } from '../../src/api/types/product';
import type { ProductSummary } from '../../src/api/types/productSummary';
import { addressOf } from '../addressOf';
import { isVisible } from '../books/terms';
import type { Db } from '../db';
import { found, type Context, type Handlers } from '../handler';
import { amount } from '../money';
import { averageOf, starsOf } from '../reviews';
import { goods } from './goods';
import { openingOf } from './opening';
import type { EarlierReview } from './opinions';
import { resized } from './pictures';

export type Variant = {
  id: string;
  name: string;
  sku: string | null;
  /** With a swatch, the variant's name begins with that of its colour, as in "Rojo / M" or "Rojo • M". */
  swatch: string | null;
  picture: string | null;
  /** In cents, before any offer. */
  price: number;
  /** When the price was last changed. */
  priced_at: string;
  offer: { price: number; ends_at: string | null } | null;
  /** Only `moveStock` changes it. A new variant starts at 0. */
  readonly stock: number;
  /** The own store's cost of a unit, in cents. */
  cost: number | null;
  low_stock_threshold: number;
  active: boolean;
  /** The values of its category's option lists from which it was created. */
  option_ids: string[];
};

export type Product = {
  id: string;
  slug: string;
  name: string;
  description: string | null;
  vendor_id: string;
  category_id: string;
  /** Null means the category's rate. */
  vat_rate_id: string | null;
  /** The cover first. */
  pictures: string[];
  active: boolean;
  created_at: string;
  /** Units sold. */
  sold: number;
  /** The seeded reviews. Later ones belong to an order's item and are in `db.reviews`. */
  reviews: EarlierReview[];
  variants: Variant[];
};

const CARD = 480;

export const tables = () => ({ products: new Map<string, Product>() });

export function seed(db: Db) {
  for (const product of goods(db.clock.now())) db.products.set(product.id, product);
}

export const handlers: Handlers = {
  getProduct: (context) => detail(context, found(onSale(context.db).find(({ slug }) => slug === context.path.slug))),
};

export const activeVariants = ({ variants }: Product) => variants.filter(({ active }) => active);

export const onSale = (db: Db) =>
  [...db.products.values()].filter(
    (product) =>
      product.active && isVisible(db, db.stores.get(product.vendor_id)!) && activeVariants(product).length > 0,
  );

/** A variant and its product, if it is on sale. */
export function variantOnSale(db: Db, id: string) {
  for (const product of onSale(db)) {
    const variant = activeVariants(product).find((one) => one.id === id);
    if (variant) return { product, variant };
  }
  return null;
}

/** The current price in cents. After an offer it is the full price again. */
export function priceOf({ price, offer }: Variant, now: number) {
  const runs = offer && (!offer.ends_at || Date.parse(offer.ends_at) > now);
  return runs
    ? { price: offer.price, compare_at: price, offer_ends_at: offer.ends_at }
    : { price, compare_at: null, offer_ends_at: null };
}

/** The cheapest variant, whose price lists show. */
export function cheapest(product: Product, now: number) {
  const priced = activeVariants(product).map((variant) => ({ variant, ...priceOf(variant, now) }));
  return priced.reduce((best, one) => (one.price < best.price ? one : best));
}

export const stockOf = (product: Product) => activeVariants(product).reduce((sum, { stock }) => sum + stock, 0);

export function summary({ db, headers }: Context, product: Product): ProductSummary {
  const { currency } = db.shop;
  const now = db.clock.now();
  const store = db.stores.get(product.vendor_id)!;
  const first = cheapest(product, now);
  const quick = activeVariants(product).find(({ stock }) => stock > 0) ?? first.variant;
  const units = stockOf(product);
  const isLow = units > 0 && units <= Math.max(...activeVariants(product).map((one) => one.low_stock_threshold));
  const stars = starsOf(db, product);
  const pictures = product.pictures.map((path) => addressOf(headers, path));
  return {
    id: product.id,
    name: product.name,
    slug: product.slug,
    vendor: { id: store.id, name: store.name, slug: store.slug, open_now: openingOf(db, store).open_now },
    category_id: product.category_id,
    category_slug: db.categories.get(product.category_id)!.slug,
    image_url: pictures[0] ?? null,
    card_images: pictures.map((picture) => resized(picture, CARD)),
    price_from: amount(first.price),
    compare_at_from: first.compare_at === null ? null : amount(first.compare_at),
    offer_ends_at: first.offer_ends_at,
    currency,
    in_stock: units > 0,
    stock_left: isLow ? units : null,
    quick_variant: { id: quick.id, name: quick.name, price: amount(priceOf(quick, now).price), stock: quick.stock },
    rating: averageOf(stars),
    review_count: stars.length,
    description: product.description,
  };
}

function detail(context: Context, product: Product): ProductRecord {
  const { db, headers } = context;
  const variants = activeVariants(product);
  const photographed = variants.flatMap(({ picture }) => picture ?? []);
  // Sizes of the same colour share a photo.
  const pictures = [...product.pictures, ...new Set(photographed)];
  return {
    ...summary(context, product),
    images: pictures.map((path) => addressOf(headers, path)),
    thumbnails: pictures.map((path) => resized(addressOf(headers, path), CARD)),
    variants: variants.map((variant) => ({
      id: variant.id,
      name: variant.name,
      swatch: variant.swatch,
      photo: variant.picture ? pictures.indexOf(variant.picture, product.pictures.length) : null,
      price: amount(priceOf(variant, db.clock.now()).price),
      currency: db.shop.currency,
      stock: variant.stock,
      available: variant.stock > 0,
    })),
  };
}
