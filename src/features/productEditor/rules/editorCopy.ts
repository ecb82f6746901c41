import type { Translate } from '@/core/format/translation';

/** The editor's texts whose keys are the same for stores and for staff. */
export const editorCopy = (t: Translate, whose: 'vendor' | 'admin') => ({
  failed: t(`${whose}:products.failed`),
  images: t(`${whose}:products.images`),
  addImage: t(`${whose}:products.addImage`),
  imagesHint: t(`${whose}:products.imagesHint`),
  noImages: t(`${whose}:products.noImages`),
  makeCover: t(`${whose}:products.makeCover`),
  imageTooLarge: t(`${whose}:products.imageTooLarge`),
  onlyImages: t(`${whose}:products.onlyImages`),
  storageDown: t(`${whose}:products.storageDown`),
  deleteImageTitle: t(`${whose}:products.deleteImageTitle`),
  deleteImageMessage: t(`${whose}:products.deleteImageMessage`),
  variants: t(`${whose}:products.variants`),
  newVariant: t(`${whose}:products.newVariant`),
  editVariant: t(`${whose}:products.editVariant`),
  noVariants: t(`${whose}:products.noVariants`),
  skuTaken: t(`${whose}:products.skuTaken`),
  priceAboveZero: t(`${whose}:products.priceAboveZero`),
  deleteVariantTitle: t(`${whose}:products.deleteVariantTitle`),
  deleteVariantMessage: t(`${whose}:products.deleteVariantMessage`),
  price: t(`${whose}:products.price`),
  threshold: t(`${whose}:products.threshold`),
  deleteVariantStock: (count: number) => t(`${whose}:products.deleteVariantStock`, { count }),
  stockLine: (count: number) => t(`${whose}:products.stockLine`, { count }),
  variantPhoto: (name: string) => t(`${whose}:products.variantPhoto`, { name }),
});
