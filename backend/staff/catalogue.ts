/*
 * Lets staff manage the own store's products, variants and pictures, and look through the
 * discounted offers of all stores. The product, variant and picture handlers get their store from
 * storeToRead or storeToWrite, which check the permission on the way, then pass it to the editing
 * modules and turn the result into a staff view. The two offer handlers span several stores, so
 * they call need themselves and work from onOffer.
 */
import type { PanelProduct } from '../../src/api/types/panelProduct';
import type { PanelVariant } from '../../src/api/types/panelVariant';
import type { Permission } from '../../src/api/types/permission';
import { OWN_STORE, ownStore } from '../books/terms';
import { activeVariants, onSale, priceOf, type Product, type Variant } from '../catalogue/products';
import { storesByName } from '../catalogue/stores';
import type { Db } from '../db';
import { attachPicture, detachPicture, photographVariant, reorderPictures } from '../editing/photos';
import { changeProduct, createProduct, deleteProduct, productOf, productsListed } from '../editing/products';
import { importProducts, productTemplate } from '../editing/productSheet';
import { addVariant, changeVariant, deleteVariant } from '../editing/variants';
import { imagesView, productView, variantView } from '../editing/view';
import { need, paged, type Context, type Handlers } from '../handler';
import { amount } from '../money';
import type { User } from '../people';
import { chosenRate } from './categories';

/**
 * The helpers below need a user to check, so they ask for a context in which one is present.
 */
type UserContext = Context & { user: User };

/** The own store. Throws a 403 unless the user has one of these permissions. */
export function ownStoreFor({ db, user }: UserContext, ...any: Permission[]) {
  need(user, ...any);
  return ownStore(db);
}

/**
 * Reading is also open to those who only manage the storefront; writing takes the catalogue
 * permission alone.
 */
const storeToRead = (context: UserContext) => ownStoreFor(context, 'catalogue.read', 'storefront.manage');
const storeToWrite = (context: UserContext) => ownStoreFor(context, 'catalogue.write');

export const handlers: Handlers = {
  listAdminProducts(context) {
    // The list is cut to one page before any view is built, so only the products on that page are
    // rendered.
    const page = paged(productsListed(context.db, storeToRead(context), context.query), context.query);
    return { ...page, items: page.items.map((product) => adminProductView(context, product)) };
  },
  // The store is an argument of productOf and so is evaluated first: a user without permission is
  // refused before the product is looked up. The other one-line handlers rely on the same order.
  getAdminProduct: (context) =>
    adminProductView(context, productOf(context.db, storeToRead(context), context.path.product_id)),
  createAdminProduct: (context) =>
    adminProductView(context, createProduct(context.db, storeToWrite(context), context.body)),
  updateAdminProduct: (context) =>
    adminProductView(context, changeProduct(context.db, storeToWrite(context), context.path.product_id, context.body)),
  taxAdminProduct(context) {
    const product = productOf(context.db, storeToWrite(context), context.path.product_id);
    const { vat_rate_id } = context.body;
    // A null rate is stored as null, because chosenRate would turn it into the standard one.
    // Passing the product's present rate lets it be sent again even after that rate has stopped
    // being active.
    product.vat_rate_id = vat_rate_id && chosenRate(context.db, vat_rate_id, product.vat_rate_id);
    return adminProductView(context, product);
  },
  deleteAdminProduct: (context) => deleteProduct(context.db, storeToWrite(context), context.path.product_id),
  downloadAdminProductTemplate: (context) => productTemplate(context.db, storeToRead(context)),
  importAdminProducts: (context) => importProducts(context.db, storeToWrite(context), context.user, context.body.file),

  addAdminVariant: (context) =>
    adminVariantView(context, addVariant(context.db, storeToWrite(context), context.path.product_id, context.body)),
  updateAdminVariant: (context) =>
    adminVariantView(context, changeVariant(context.db, storeToWrite(context), context.path.variant_id, context.body)),
  deleteAdminVariant: (context) => deleteVariant(context.db, storeToWrite(context), context.path.variant_id),
  attachAdminVariantImage: (context) =>
    adminVariantView(
      context,
      photographVariant(context.db, storeToWrite(context), context.path.variant_id, context.body.file),
    ),

  listAdminImages: (context) =>
    imagesView(context, productOf(context.db, storeToRead(context), context.path.product_id)),
  // imagesView returns the whole list, and the answer is its last entry, so this counts on a newly
  // attached picture being placed at the end.
  attachAdminImage: (context) =>
    imagesView(
      context,
      attachPicture(context.db, storeToWrite(context), context.path.product_id, context.body.file),
    ).at(-1)!,
  reorderAdminImages: (context) =>
    imagesView(
      context,
      reorderPictures(context.db, storeToWrite(context), context.path.product_id, context.body.order),
    ),
  detachAdminImage: (context) => detachPicture(context.db, storeToWrite(context), context.path.product_image_id),

  listAdminOffers(context) {
    const { db, user, query } = context;
    need(user, 'catalogue.read');
    // The store filter comes before paging so that pages are cut from the matching offers only.
    // Without a store_id, the offers of all stores stay in.
    const wanted = onOffer(db).filter(({ vendor_id }) => !query.store_id || vendor_id === query.store_id);
    const page = paged(wanted, query);
    // Offers of other stores are shown to staff too, but marked as editable only when they belong
    // to the own store, since the writing handlers here work on that store alone.
    const items = page.items.map((product) => ({
      ...adminProductView(context, product),
      store: db.stores.get(product.vendor_id)!.name,
      editable: product.vendor_id === OWN_STORE,
    }));
    return { ...page, items };
  },
  listAdminOfferStores({ db, user }) {
    need(user, 'catalogue.read');
    // The offers are gathered once and then counted per store, instead of being searched again for
    // each one. Stores whose count is 0 drop out of the list.
    const offers = onOffer(db);
    return storesByName(db)
      .map(({ id, name }) => ({ id, name, count: offers.filter(({ vendor_id }) => vendor_id === id).length }))
      .filter(({ count }) => count > 0);
  },
};

/**
 * A product is on offer when at least one active variant has a compare_at price at this moment.
 * The answer depends on the clock, so the same product can enter or leave the list without being
 * edited. Sorting in place is harmless here, as filter has already made a new array.
 */
const onOffer = (db: Db) =>
  onSale(db)
    .filter((product) =>
      activeVariants(product).some((variant) => priceOf(variant, db.clock.now()).compare_at !== null),
    )
    .sort((one, other) => one.name.localeCompare(other.name, 'es'));

/**
 * The fields after the spread win over any of the same name from productView, so the variants
 * listed here are all of the product's, in their staff form with cost.
 */
const adminProductView = (context: Context, product: Product): PanelProduct => ({
  ...productView(context, product),
  vat_rate_id: product.vat_rate_id,
  variants: product.variants.map((variant) => adminVariantView(context, variant)),
});

/**
 * A cost of null means that none is recorded, and it stays null so that it can't be mistaken for a
 * cost of zero.
 */
export const adminVariantView = (context: Context, variant: Variant): PanelVariant => ({
  ...variantView(context, variant),
  cost: variant.cost === null ? null : amount(variant.cost),
});
