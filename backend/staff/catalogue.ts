import type { PanelProduct } from '../../src/api/types/panelProduct';
import type { PanelVariant } from '../../src/api/types/panelVariant';
import type { Permission } from '../../src/api/types/permission';
import { OWN_STORE, ownStore } from '../books/terms';
import { choosable, onSale, priceOf, type Product, type Variant } from '../catalogue/products';
import type { Db } from '../db';
import { attachPicture, detachPicture, photographVariant, reorderPictures } from '../editing/photos';
import { changeProduct, createProduct, deleteProduct, productOf, productsListed } from '../editing/products';
import { importProducts, productTemplate } from '../editing/productSheet';
import { addVariant, changeVariant, deleteVariant } from '../editing/variants';
import { imagesView, productView, variantView } from '../editing/view';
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

const storeToRead = (call: Signed) => ownStoreFor(call, 'catalogue.read', 'storefront.manage');
const storeToWrite = (call: Signed) => ownStoreFor(call, 'catalogue.write');

export const handlers: Handlers = {
  listAdminProducts(call) {
    const page = paged(productsListed(call.db, storeToRead(call), call.query), call.query);
    return { ...page, items: page.items.map((product) => adminProductView(call, product)) };
  },
  getAdminProduct: (call) => adminProductView(call, productOf(call.db, storeToRead(call), call.path.product_id)),
  createAdminProduct: (call) => adminProductView(call, createProduct(call.db, storeToWrite(call), call.body)),
  updateAdminProduct: (call) =>
    adminProductView(call, changeProduct(call.db, storeToWrite(call), call.path.product_id, call.body)),
  taxAdminProduct(call) {
    const product = productOf(call.db, storeToWrite(call), call.path.product_id);
    const { vat_rate_id } = call.body;
    product.vat_rate_id = vat_rate_id && chosenRate(call.db, vat_rate_id, product.vat_rate_id);
    return adminProductView(call, product);
  },
  deleteAdminProduct: (call) => deleteProduct(call.db, storeToWrite(call), call.path.product_id),
  downloadAdminProductTemplate: (call) => productTemplate(call.db, storeToRead(call)),
  importAdminProducts: (call) => importProducts(call.db, storeToWrite(call), call.user, call.body.file),

  addAdminVariant: (call) =>
    adminVariantView(call, addVariant(call.db, storeToWrite(call), call.path.product_id, call.body)),
  updateAdminVariant: (call) =>
    adminVariantView(call, changeVariant(call.db, storeToWrite(call), call.path.variant_id, call.body)),
  deleteAdminVariant: (call) => deleteVariant(call.db, storeToWrite(call), call.path.variant_id),
  attachAdminVariantImage: (call) =>
    adminVariantView(call, photographVariant(call.db, storeToWrite(call), call.path.variant_id, call.body.file)),

  listAdminImages: (call) => imagesView(call, productOf(call.db, storeToRead(call), call.path.product_id)),
  attachAdminImage: (call) =>
    imagesView(call, attachPicture(call.db, storeToWrite(call), call.path.product_id, call.body.file)).at(-1)!,
  reorderAdminImages: (call) =>
    imagesView(call, reorderPictures(call.db, storeToWrite(call), call.path.product_id, call.body.order)),
  detachAdminImage: (call) => detachPicture(call.db, storeToWrite(call), call.path.product_image_id),

  listAdminOffers(call) {
    const { db, user, query } = call;
    need(user, 'catalogue.read');
    const wanted = onOffer(db).filter(({ vendor_id }) => !query.store_id || vendor_id === query.store_id);
    const page = paged(wanted, query);
    const items = page.items.map((product) => ({
      ...adminProductView(call, product),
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

const adminProductView = (asked: Asked, product: Product): PanelProduct => ({
  ...productView(asked, product),
  vat_rate_id: product.vat_rate_id,
  variants: product.variants.map((variant) => adminVariantView(asked, variant)),
});

export const adminVariantView = (asked: Asked, variant: Variant): PanelVariant => ({
  ...variantView(asked, variant),
  cost: variant.cost === null ? null : amount(variant.cost),
});
