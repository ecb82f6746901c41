import type { Translate } from '@/core/translation';
import type { ProductEditorCopy } from '@/features/vendor/catalogue/rules/editor';
import { editorCopy } from '@/features/vendor/catalogue/rules/editorCopy';

export const staffEditorCopy = (t: Translate): ProductEditorCopy => ({
  ...editorCopy(t, 'admin'),
  variantName: t('name'),
  sku: t('admin:stock.sku'),
  cost: t('admin:products.cost'),
});
