import type { ProductImage } from '../../src/api/types/productImage';
import type { VendorProduct } from '../../src/api/types/vendorProduct';
import type { VendorVariant } from '../../src/api/types/vendorVariant';
import { addressOf } from '../addressOf';
import { resized } from '../catalogue/pictures';
import { priceOf, type Product, type Variant } from '../catalogue/products';
import type { Context } from '../handler';
import { amount } from '../money';
import { pictureId } from './photos';
import { strikesOnCut } from './prices';

const THUMBNAIL = 160;

/** A product as its store sees it. */
export function productView(context: Context, product: Product): VendorProduct {
  const { id, name, slug, description, category_id, active, pictures, variants } = product;
  return {
    id,
    name,
    slug,
    description,
    category_id,
    category_name: context.db.categories.get(category_id)!.name,
    active,
    images: pictures.map((path) => addressOf(context.headers, path)),
    variants: variants.map((variant) => variantView(context, variant)),
  };
}

export function variantView({ db, headers }: Context, variant: Variant): VendorVariant {
  const { price, compare_at, offer_ends_at } = priceOf(variant, db.clock.now());
  const strikes = strikesOnCut(db, variant);
  return {
    id: variant.id,
    name: variant.name,
    sku: variant.sku,
    swatch: variant.swatch,
    price: amount(price),
    compare_at_price: compare_at === null ? null : amount(compare_at),
    offer_ends_at,
    discounted: compare_at !== null,
    strikes_on_cut: strikes === null ? null : amount(strikes),
    currency: db.shop.currency,
    stock: variant.stock,
    low_stock_threshold: variant.low_stock_threshold,
    image_url: variant.picture && resized(addressOf(headers, variant.picture), THUMBNAIL),
    active: variant.active,
    option_ids: variant.option_ids,
  };
}

export const imagesView = ({ headers }: Context, product: Product): ProductImage[] =>
  product.pictures.map((path, position) => ({ id: pictureId(product, path), url: addressOf(headers, path), position }));
