import type { Translate } from '@/core/format/translation';
import type { ProductEditorCopy } from '@/features/productEditor/rules/editor';
import { editorCopy } from '@/features/productEditor/rules/editorCopy';

export const staffEditorCopy = (t: Translate): ProductEditorCopy => ({
  ...editorCopy(t, 'admin'),
  variantName: t('name'),
  sku: t('admin:stock.sku'),
  cost: t('admin:products.cost'),
});
