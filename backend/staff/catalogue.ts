import type { PanelProduct } from '../../src/api/types/panelProduct';
import type { PanelVariant } from '../../src/api/types/panelVariant';
import type { Permission } from '../../src/api/types/permission';
import { OWN_STORE, ownStore } from '../books/terms';
import { choosable, onSale, priceOf, type Product, type Variant } from '../catalogue/products';
import type { Db } from '../db';
import { attachPicture, detachPicture, photographVariant, reorderPictures } from '../editing/photos';
import { changeProduct, createProduct, deleteProduct, productOf, productsListed } from '../editing/products';
import { importProducts, productTemplate } from '../editing/productSheet';
import { picturesShown, productShown, variantShown } from '../editing/shown';
import { addVariant, changeVariant, deleteVariant } from '../editing/variants';
import { need, paged, type Asked, type Handlers } from '../handler';
import { amount } from '../money';
import type { User } from '../people';
import { chosenRate } from './categories';

type Signed = Asked & { user: User };

/** The own store. Throws a 403 unless the user has one of these permissions. */
export function ownStoreFor({ db, user }: Signed, ...any: Permission[]) {
  need(user, ...any);
  return ownStore(db);
}

const read = (call: Signed) => ownStoreFor(call, 'catalogue.read', 'storefront.manage');
const written = (call: Signed) => ownStoreFor(call, 'catalogue.write');

export const handlers: Handlers = {
  listAdminProducts(call) {
    const page = paged(productsListed(call.db, read(call), call.query), call.query);
    return { ...page, items: page.items.map((product) => productView(call, product)) };
  },
  getAdminProduct: (call) => productView(call, productOf(call.db, read(call), call.path.product_id)),
  createAdminProduct: (call) => productView(call, createProduct(call.db, written(call), call.body)),
  updateAdminProduct: (call) =>
    productView(call, changeProduct(call.db, written(call), call.path.product_id, call.body)),
  taxAdminProduct(call) {
    const product = productOf(call.db, written(call), call.path.product_id);
    const { vat_rate_id } = call.body;
    product.vat_rate_id = vat_rate_id && chosenRate(call.db, vat_rate_id, product.vat_rate_id);
    return productView(call, product);
  },
  deleteAdminProduct: (call) => deleteProduct(call.db, written(call), call.path.product_id),
  downloadAdminProductTemplate: (call) => productTemplate(call.db, read(call)),
  importAdminProducts: (call) => importProducts(call.db, written(call), call.user, call.body.file),

  addAdminVariant: (call) => variantView(call, addVariant(call.db, written(call), call.path.product_id, call.body)),
  updateAdminVariant: (call) =>
    variantView(call, changeVariant(call.db, written(call), call.path.variant_id, call.body)),
  deleteAdminVariant: (call) => deleteVariant(call.db, written(call), call.path.variant_id),
  attachAdminVariantImage: (call) =>
    variantView(call, photographVariant(call.db, written(call), call.path.variant_id, call.body.file)),

  listAdminImages: (call) => picturesShown(call, productOf(call.db, read(call), call.path.product_id)),
  attachAdminImage: (call) =>
    picturesShown(call, attachPicture(call.db, written(call), call.path.product_id, call.body.file)).at(-1)!,
  reorderAdminImages: (call) =>
    picturesShown(call, reorderPictures(call.db, written(call), call.path.product_id, call.body.order)),
  detachAdminImage: (call) => detachPicture(call.db, written(call), call.path.product_image_id),

  listAdminOffers(call) {
    const { db, user, query } = call;
    need(user, 'catalogue.read');
    const wanted = onOffer(db).filter(({ vendor_id }) => !query.store_id || vendor_id === query.store_id);
    const page = paged(wanted, query);
    const items = page.items.map((product) => ({
      ...productView(call, product),
      store: db.stores.get(product.vendor_id)!.name,
      editable: product.vendor_id === OWN_STORE,
    }));
    return { ...page, items };
  },
  listAdminOfferStores({ db, user }) {
    need(user, 'catalogue.read');
    const offers = onOffer(db);
    return [...db.stores.values()]
      .map(({ id, name }) => ({ id, name, count: offers.filter(({ vendor_id }) => vendor_id === id).length }))
      .filter(({ count }) => count > 0);
  },
};

const onOffer = (db: Db) =>
  onSale(db)
    .filter((product) => choosable(product).some((variant) => priceOf(variant, db.clock.now()).compare_at !== null))
    .sort((one, other) => one.name.localeCompare(other.name, 'es'));

const productView = (asked: Asked, product: Product): PanelProduct => ({
  ...productShown(asked, product),
  vat_rate_id: product.vat_rate_id,
  variants: product.variants.map((variant) => variantView(asked, variant)),
});

export const variantView = (asked: Asked, variant: Variant): PanelVariant => ({
  ...variantShown(asked, variant),
  cost: variant.cost === null ? null : amount(variant.cost),
});
