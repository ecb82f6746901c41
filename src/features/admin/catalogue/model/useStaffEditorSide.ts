import {
  getGetAdminProductQueryKey,
  getListAdminImagesQueryKey,
  getListAdminProductsQueryKey,
  useAddAdminVariant,
  useAttachAdminImage,
  useAttachAdminVariantImage,
  useDeleteAdminVariant,
  useDetachAdminImage,
  useGetAdminProduct,
  useListAdminImages,
  useReorderAdminImages,
  useUpdateAdminVariant,
} from '@/api/admin-catalogue/admin-catalogue';
import { addAdminVariantBody } from '@/api/admin-catalogue/admin-catalogue.zod';
import type { PanelVariant } from '@/api/types/panelVariant';
import { useProductRefresh } from '@/features/vendor/catalogue/model/useProductRefresh';
import { BLANK_VARIANT, type ProductEditorSide, variantDraft } from '@/features/vendor/catalogue/rules/editor';

/** The editor's way to one of our own products. */
export function useStaffEditorSide(productId: string) {
  const product = useGetAdminProduct(productId);
  const onSettled = useProductRefresh([
    getGetAdminProductQueryKey(productId),
    getListAdminImagesQueryKey(productId),
    getListAdminProductsQueryKey(),
  ]);
  const refreshing = { mutation: { onSettled } };
  const side: ProductEditorSide<PanelVariant> = {
    product,
    images: useListAdminImages(productId),
    attach: useAttachAdminImage(refreshing),
    reorder: useReorderAdminImages(refreshing),
    detach: useDetachAdminImage(refreshing),
    addVariant: useAddAdminVariant(refreshing),
    editVariant: useUpdateAdminVariant(refreshing),
    attachPhoto: useAttachAdminVariantImage(refreshing),
    dropVariant: useDeleteAdminVariant(refreshing),
    schema: addAdminVariantBody,
    blank: { ...BLANK_VARIANT, price: '0.00', cost: null },
    draftOf: (variant) => ({ ...variantDraft(variant), cost: variant.cost }),
  };
  return { side, name: product.data?.name };
}
