import type { VendorCatalogMatch } from '@/api/types/vendorCatalogMatch';
import type { Translate } from '@/core/format/translation';
import { queriesUnder } from '@/core/server/queriesUnder';

/** What the product form holds; the category is empty until one is chosen. */
export type ProductDraft = {
  name: string;
  slug: string;
  description: string | null;
  category_id: string;
  active: boolean;
};

type Stocked = { active: boolean; variants: readonly { stock: number }[] };

const BLANK_PRODUCT: ProductDraft = { name: '', slug: '', description: null, category_id: '', active: false };

export function productDraft(product: ProductDraft | null): ProductDraft {
  const { name, slug, description, category_id, active } = product ?? BLANK_PRODUCT;
  return { name, slug, description, category_id, active };
}

/** What a new product takes over from one that is sold already. */
export function catalogueDraft({ name, slug, description, category_id }: VendorCatalogMatch) {
  return { name, slug, description, category_id };
}

export const stockOf = ({ variants }: Pick<Stocked, 'variants'>) =>
  variants.reduce((units, { stock }) => units + stock, 0);

export const soldOutOnSale = (product: Stocked) =>
  product.active && product.variants.length > 0 && stockOf(product) === 0;

export function storeSwitchLabel(t: Translate, { active, variants }: Stocked) {
  if (!variants.length) return t('vendor:products.needsVariant');
  return t(active ? 'vendor:products.on' : 'vendor:products.off');
}

/** The store's shelves, its lists of products, and each product with all that hangs under it. */
export const storeProductQueries = queriesUnder('/api/vendor/products', '/api/vendor/shelves');
