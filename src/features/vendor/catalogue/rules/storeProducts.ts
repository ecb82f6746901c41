import type { VendorCatalogMatch } from '@/api/types/vendorCatalogMatch';
import type { VendorProduct } from '@/api/types/vendorProduct';
import type { Translate } from '@/core/format/translation';
import { queriesUnder } from '@/core/server/queriesUnder';

/** A store's categories, its lists of products, and each product with its photos and variants. */
export const storeProductQueries = queriesUnder('/api/vendor/products', '/api/vendor/shelves');

/** The fields that a new product copies from one that another store sells. */
export function catalogueDraft({ name, slug, description, category_id }: VendorCatalogMatch) {
  return { name, slug, description, category_id };
}

export function storeSwitchLabel(t: Translate, { active, variants }: Pick<VendorProduct, 'active' | 'variants'>) {
  if (!variants.length) return t('vendor:products.needsVariant');
  return t(active ? 'vendor:products.on' : 'vendor:products.off');
}
