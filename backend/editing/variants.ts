import { randomUUID } from 'node:crypto';

import type { PanelVariantChanges } from '../../src/api/types/panelVariantChanges';
import type { PanelVariantFields } from '../../src/api/types/panelVariantFields';
import type { Product, Variant } from '../catalogue/products';
import type { Store } from '../catalogue/stores';
import type { Db } from '../db';
import { found, Refusal } from '../handler';
import { cents } from '../money';
import { aboveZero, reprice } from './prices';
import { productOf, productsOf } from './products';

type Fields = PanelVariantFields & { option_ids?: string[] };

export function variantOf(db: Db, store: Store, id: string) {
  const product = found(productsOf(db, store).find(({ variants }) => variants.some((one) => one.id === id)));
  return { product, variant: product.variants.find((one) => one.id === id)! };
}

/** Two stores can use the same SKU. */
export const skusTaken = (db: Db, store: Store) =>
  new Set(productsOf(db, store).flatMap(({ variants }) => variants.flatMap(({ sku }) => sku ?? [])));

export function addVariant(db: Db, store: Store, productId: string, fields: Fields) {
  const product = productOf(db, store, productId);
  checkVariants(db, store, [fields]);
  return insertVariant(db, product, fields);
}

/** Checks all variants before any is created. */
export function checkVariants(db: Db, store: Store, variants: Pick<Fields, 'sku' | 'price'>[]) {
  const taken = skusTaken(db, store);
  for (const { sku, price } of variants) {
    aboveZero(price);
    if (sku && taken.has(sku)) throw new Refusal(409, 'SKU taken');
    if (sku) taken.add(sku);
  }
}

/** Creates a variant without checking its fields. Its stock starts at 0. */
export function insertVariant(db: Db, product: Product, fields: Fields) {
  const variant: Variant = {
    id: randomUUID(),
    name: fields.name,
    sku: fields.sku ?? null,
    swatch: fields.swatch ?? null,
    picture: null,
    price: cents(fields.price),
    priced_at: db.clock.text(),
    offer: null,
    stock: 0,
    cost: fields.cost ? cents(fields.cost) : null,
    low_stock_threshold: fields.low_stock_threshold ?? 0,
    active: fields.active ?? true,
    option_ids: fields.option_ids ?? [],
  };
  product.variants.push(variant);
  return variant;
}

/** Null clears the SKU, the swatch and the cost, and leaves any other field as it is. */
export function changeVariant(db: Db, store: Store, id: string, changes: PanelVariantChanges) {
  const { variant } = variantOf(db, store, id);
  const { sku, swatch, cost, price, offer_ends_at } = changes;
  if (sku && sku !== variant.sku && skusTaken(db, store).has(sku)) throw new Refusal(409, 'SKU taken');

  if (price) reprice(db, variant, aboveZero(price));
  if (offer_ends_at && variant.offer) variant.offer.ends_at = offer_ends_at;
  variant.name = changes.name ?? variant.name;
  variant.low_stock_threshold = changes.low_stock_threshold ?? variant.low_stock_threshold;
  variant.active = changes.active ?? variant.active;
  if (sku !== undefined) variant.sku = sku;
  if (swatch !== undefined) variant.swatch = swatch;
  if (cost !== undefined) variant.cost = cost === null ? null : cents(cost);
  return variant;
}

/** A product without variants goes off sale. */
export function deleteVariant(db: Db, store: Store, id: string) {
  const { product, variant } = variantOf(db, store, id);
  product.variants = product.variants.filter((one) => one !== variant);
  if (!product.variants.length) product.active = false;
}
