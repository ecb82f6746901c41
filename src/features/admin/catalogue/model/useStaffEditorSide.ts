import {
  addAdminVariant,
  attachAdminImage,
  attachAdminVariantImage,
  deleteAdminVariant,
  detachAdminImage,
  reorderAdminImages,
  updateAdminVariant,
  useGetAdminProduct,
  useListAdminImages,
} from '@/api/admin-catalogue/admin-catalogue';
import { addAdminVariantBody } from '@/api/admin-catalogue/admin-catalogue.zod';
import type { PanelVariant } from '@/api/types/panelVariant';
import { productQueries } from '@/features/admin/catalogue/rules/staffProducts';
import { BLANK_VARIANT, type ProductEditorSide, variantDraft } from '@/features/productEditor/rules/editor';

/** Lets the product editor read and write one of our own products. */
export function useStaffEditorSide(productId: string) {
  const product = useGetAdminProduct(productId);
  const images = useListAdminImages(productId);
  const side: ProductEditorSide<PanelVariant> = { product, images, ...WRITES };
  return { side, name: product.data?.name };
}

const WRITES: Omit<ProductEditorSide<PanelVariant>, 'product' | 'images'> = {
  invalidates: productQueries,
  attach: (productId, upload) => attachAdminImage(productId, upload),
  reorder: (productId, order) => reorderAdminImages(productId, order),
  detach: (productImageId) => detachAdminImage(productImageId),
  addVariant: (productId, variant) => addAdminVariant(productId, variant),
  editVariant: (variantId, changes) => updateAdminVariant(variantId, changes),
  attachPhoto: (variantId, upload) => attachAdminVariantImage(variantId, upload),
  dropVariant: (variantId) => deleteAdminVariant(variantId),
  schema: addAdminVariantBody,
  blank: { ...BLANK_VARIANT, price: '0.00', cost: null },
  draftOf: (variant) => ({ ...variantDraft(variant), cost: variant.cost }),
};
