import type { VendorCatalogMatch } from '../../src/api/types/vendorCatalogMatch';
import { addressOf } from '../addressOf';
import { countStock } from '../books/stock';
import { onSale, priceOf, type Product } from '../catalogue/products';
import type { Store } from '../catalogue/stores';
import {
  categoriesFor,
  changeProduct,
  createProduct,
  deleteProduct,
  productOf,
  productsListed,
  productsOf,
  slugsTaken,
} from '../editing/products';
import { importProducts, productSample, productTemplate } from '../editing/productSheet';
import { insertVariant, checkVariants } from '../editing/variants';
import { productView } from '../editing/view';
import { paged, type Context, type Handlers } from '../handler';
import { countMatches, wordsOf } from '../words';
import { storeOf } from './storeOf';

const MOST_MATCHES = 8;

export const handlers: Handlers = {
  listVendorCategories: ({ db, user, headers }) =>
    categoriesFor(db, storeOf(db, user)).map(({ id, name, slug, picture, position }) => ({
      id,
      name,
      slug,
      image_url: picture && addressOf(headers, picture),
      position,
    })),
  listVendorShelves({ db, user }) {
    const held = productsOf(db, storeOf(db, user));
    return [...db.categories.values()]
      .sort((one, other) => one.position - other.position)
      .map(({ id, slug, name }) => ({ slug, name, products: held.filter((one) => one.category_id === id).length }))
      .filter(({ products }) => products > 0);
  },

  listVendorProducts({ db, user, query, headers }) {
    const onOffer = ({ variants }: Product) => variants.some((one) => priceOf(one, db.clock.now()).compare_at !== null);
    const products = productsListed(db, storeOf(db, user), query).filter((one) => !query.discounted || onOffer(one));
    const page = paged(products, query);
    return { ...page, items: page.items.map((product) => productView({ db, headers }, product)) };
  },
  getVendorProduct: ({ db, user, path, headers }) =>
    productView({ db, headers }, productOf(db, storeOf(db, user), path.product_id)),
  createVendorProduct: ({ db, user, body, headers }) =>
    productView({ db, headers }, createProduct(db, storeOf(db, user), body)),
  updateVendorProduct: ({ db, user, path, body, headers }) =>
    productView({ db, headers }, changeProduct(db, storeOf(db, user), path.product_id, body)),
  deleteVendorProduct: ({ db, user, path }) => deleteProduct(db, storeOf(db, user), path.product_id),

  listVendorCatalogMatches({ db, user, query, headers }) {
    const store = storeOf(db, user);
    const words = wordsOf(query.search);
    const sold = [...new Set([...onSale(db), ...productsOf(db, store)])];
    const fitting = sold.filter(({ name }) => words.length > 0 && countMatches(words, name) === words.length);
    return byName(fitting)
      .slice(0, MOST_MATCHES)
      .map((namesakes) => matchView({ db, headers }, store, namesakes));
  },
  createVendorListing({ db, user, body, headers }) {
    const store = storeOf(db, user);
    const { variants = [], low_stock_threshold, stock_note } = body;
    checkVariants(db, store, variants);
    const product = createProduct(db, store, body.product);
    for (const { stock = 0, ...fields } of variants)
      countStock(db, insertVariant(db, product, { ...fields, low_stock_threshold }), stock, {
        by: user,
        note: stock_note,
      });
    return productView({ db, headers }, product);
  },

  downloadVendorProductTemplate: ({ db, user }) => productTemplate(db, storeOf(db, user)),
  downloadVendorProductSample: ({ db, user }) => productSample(db, storeOf(db, user)),
  importVendorProducts: ({ db, user, body }) => importProducts(db, storeOf(db, user), user, body.file),
};

/** Groups things by name, those that most stores have first. */
function byName<Thing extends { name: string; vendor_id: string }>(things: Thing[]) {
  const groups = new Map<string, [Thing, ...Thing[]]>();
  for (const thing of things) {
    const name = thing.name.toLowerCase();
    groups.set(name, [...(groups.get(name) ?? []), thing] as [Thing, ...Thing[]]);
  }
  return [...groups.values()]
    .map((all) => ({ all, first: all[0], stores: new Set(all.map(({ vendor_id }) => vendor_id)) }))
    .sort((one, other) => other.stores.size - one.stores.size);
}

function matchView(
  { db, headers }: Context,
  store: Store,
  { all, first, stores }: ReturnType<typeof byName<Product>>[number],
): VendorCatalogMatch {
  const [picture] = all.flatMap(({ pictures }) => pictures);
  const variants = byName(
    all.flatMap((one) => one.variants.map((variant) => ({ ...variant, vendor_id: one.vendor_id }))),
  );
  const taken = slugsTaken(db);
  let number = 2;
  while (taken.has(`${first.slug}-${number}`)) number += 1;
  return {
    name: first.name,
    slug: `${first.slug}-${number}`,
    description: first.description,
    category_id: first.category_id,
    category_name: db.categories.get(first.category_id)!.name,
    image_url: picture ? addressOf(headers, picture) : null,
    stores: stores.size,
    yours: stores.has(store.id),
    variants: variants.map((one) => ({ name: one.first.name, swatch: one.first.swatch, stores: one.stores.size })),
  };
}
