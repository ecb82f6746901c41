import type { VendorVariant } from '@/api/types/vendorVariant';
import {
  getListVendorImagesQueryKey,
  useAddVendorVariant,
  useAttachVendorImage,
  useAttachVendorVariantImage,
  useDeleteVendorVariant,
  useDetachVendorImage,
  useReorderVendorImages,
  useUpdateVendorVariant,
} from '@/api/vendor-catalog-variants/vendor-catalog-variants';
import { addVendorVariantBody } from '@/api/vendor-catalog-variants/vendor-catalog-variants.zod';
import { getGetVendorProductQueryKey, getListVendorProductsQueryKey } from '@/api/vendor-catalog/vendor-catalog';
import { useProductRefresh } from '@/features/vendor/catalogue/model/useProductRefresh';
import { BLANK_VARIANT, type ProductEditorSide, variantDraft } from '@/features/vendor/catalogue/rules/editor';

type Side = ProductEditorSide<VendorVariant>;

/** The editor's way to a store's product, and the refresh that follows each of its changes. */
export function useStoreEditorSide(productId: string, reads: Pick<Side, 'product' | 'images'>) {
  const refresh = useProductRefresh([
    getGetVendorProductQueryKey(productId),
    getListVendorImagesQueryKey(productId),
    getListVendorProductsQueryKey(),
  ]);
  const refreshing = { mutation: { onSettled: refresh } };
  const side: Side = {
    ...reads,
    attach: useAttachVendorImage(refreshing),
    reorder: useReorderVendorImages(refreshing),
    detach: useDetachVendorImage(refreshing),
    addVariant: useAddVendorVariant(refreshing),
    editVariant: useUpdateVendorVariant(refreshing),
    attachPhoto: useAttachVendorVariantImage(refreshing),
    dropVariant: useDeleteVendorVariant(refreshing),
    schema: addVendorVariantBody,
    blank: BLANK_VARIANT,
    draftOf: variantDraft,
  };
  return { side, refresh };
}
