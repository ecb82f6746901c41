import type { VendorProduct } from '../../src/api/types/vendorProduct';
import { addressOf } from '../addressOf';
import { copy } from '../catalogue/pictures';
import { priceOf, type Product, type Variant } from '../catalogue/products';
import { need, paged, type Asked, type Handlers } from '../handler';
import { amount } from '../money';
import { matches, wordsOf } from '../words';

const THUMBNAIL = 160;

export const handlers: Handlers = {
  listVendorProducts(asked) {
    const { db, user, query } = asked;
    need(user, 'vendor');
    const words = wordsOf(query.search);
    const turn = query.direction === 'desc' ? -1 : 1;
    const products = [...db.products.values()]
      .filter(({ vendor_id }) => vendor_id === user.vendor_id)
      .filter(({ category_id }) => !query.category || db.categories.get(category_id)!.slug === query.category)
      .filter(({ name }) => matches(words, name) === words.length)
      .map((product) => shown(asked, product))
      .filter(({ variants }) => !query.discounted || variants.some(({ discounted }) => discounted));
    if (query.sort === 'name') products.sort((one, other) => turn * one.name.localeCompare(other.name, 'es'));
    return paged(products, query);
  },
};

function shown(asked: Asked, product: Product): VendorProduct {
  const { id, name, slug, description, category_id, active, pictures, variants } = product;
  return {
    id,
    name,
    slug,
    description,
    category_id,
    category_name: asked.db.categories.get(category_id)!.name,
    active,
    images: pictures.map((path) => addressOf(asked.headers, path)),
    variants: variants.map((variant) => variantOf(asked, variant)),
  };
}

function variantOf({ db, headers }: Asked, variant: Variant): VendorProduct['variants'][number] {
  const { price, compare_at, offer_ends_at } = priceOf(variant, db.clock.now());
  return {
    id: variant.id,
    name: variant.name,
    sku: variant.sku,
    swatch: variant.swatch,
    price: amount(price),
    compare_at_price: compare_at === null ? null : amount(compare_at),
    offer_ends_at,
    discounted: compare_at !== null,
    strikes_on_cut: amount(variant.price),
    currency: db.shop.currency,
    stock: variant.stock,
    low_stock_threshold: variant.low_stock_threshold,
    image_url: variant.picture && copy(addressOf(headers, variant.picture), THUMBNAIL),
    active: variant.active,
    option_ids: [],
  };
}
