import { countStock } from '../books/stock';
import { attachPicture, detachPicture, photographVariant, reorderPictures } from '../editing/photos';
import { productOf } from '../editing/products';
import { addVariant, changeVariant, deleteVariant, variantOf } from '../editing/variants';
import { imagesView, variantView } from '../editing/view';
import type { Handlers } from '../handler';
import { storeOf } from './storeOf';

export const handlers: Handlers = {
  addVendorVariant: ({ db, user, path, body }) => void addVariant(db, storeOf(db, user), path.product_id, body),
  updateVendorVariant: ({ db, user, path, body, headers }) =>
    variantView({ db, headers }, changeVariant(db, storeOf(db, user), path.variant_id, body)),
  deleteVendorVariant: ({ db, user, path }) => deleteVariant(db, storeOf(db, user), path.variant_id),
  attachVendorVariantImage: ({ db, user, path, body, headers }) =>
    variantView({ db, headers }, photographVariant(db, storeOf(db, user), path.variant_id, body.file)),
  countVendorStock({ db, user, path, body, headers }) {
    const { variant } = variantOf(db, storeOf(db, user), path.variant_id);
    countStock(db, variant, body.stock, { by: user, note: body.note });
    return variantView({ db, headers }, variant);
  },

  listVendorImages: ({ db, user, path, headers }) =>
    imagesView({ db, headers }, productOf(db, storeOf(db, user), path.product_id)),
  attachVendorImage: ({ db, user, path, body }) =>
    void attachPicture(db, storeOf(db, user), path.product_id, body.file),
  reorderVendorImages: ({ db, user, path, body, headers }) =>
    imagesView({ db, headers }, reorderPictures(db, storeOf(db, user), path.product_id, body.order)),
  detachVendorImage: ({ db, user, path }) => detachPicture(db, storeOf(db, user), path.product_image_id),
};
