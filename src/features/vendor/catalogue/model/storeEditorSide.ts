import type { VendorVariant } from '@/api/types/vendorVariant';
import {
  addVendorVariant,
  attachVendorImage,
  attachVendorVariantImage,
  deleteVendorVariant,
  detachVendorImage,
  reorderVendorImages,
  updateVendorVariant,
} from '@/api/vendor-catalogue-variants/vendor-catalogue-variants';
import { addVendorVariantBody } from '@/api/vendor-catalogue-variants/vendor-catalogue-variants.zod';
import { BLANK_VARIANT, type ProductEditorSide, variantDraft } from '@/features/productEditor/rules/editor';
import { storeProductQueries } from '@/features/vendor/catalogue/rules/storeProducts';

/** The requests that the product editor sends for a store. */
export const storeEditorSide: Omit<ProductEditorSide<VendorVariant>, 'product' | 'images'> = {
  invalidates: storeProductQueries,
  attach: (productId, upload) => attachVendorImage(productId, upload),
  reorder: (productId, order) => reorderVendorImages(productId, order),
  detach: (productImageId) => detachVendorImage(productImageId),
  addVariant: (productId, variant) => addVendorVariant(productId, variant),
  editVariant: (variantId, changes) => updateVendorVariant(variantId, changes),
  attachPhoto: (variantId, upload) => attachVendorVariantImage(variantId, upload),
  dropVariant: (variantId) => deleteVendorVariant(variantId),
  schema: addVendorVariantBody,
  blank: BLANK_VARIANT,
  draftOf: variantDraft,
};
