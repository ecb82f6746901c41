/** The product form's values. `category_id` is empty until one is chosen. */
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

export const stockOf = ({ variants }: Pick<Stocked, 'variants'>) =>
  variants.reduce((units, { stock }) => units + stock, 0);

export const soldOutOnSale = (product: Stocked) =>
  product.active && product.variants.length > 0 && stockOf(product) === 0;
