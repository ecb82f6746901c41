import type { PanelCategory } from '../../src/api/types/panelCategory';
import type { PanelProduct } from '../../src/api/types/panelProduct';
import type { PanelVariant } from '../../src/api/types/panelVariant';
import { addressOf } from '../addressOf';
import { ownStore } from '../books/terms';
import type { Category } from '../catalogue/categories';
import type { Product, Variant } from '../catalogue/products';
import { productsListed } from '../editing/products';
import { productShown, variantShown } from '../editing/shown';
import { need, paged, type Asked, type Handlers } from '../handler';
import { amount } from '../money';

export const handlers: Handlers = {
  listAdminCategories(asked) {
    need(asked.user, 'catalogue.read', 'storefront.manage');
    return [...asked.db.categories.values()].map((category) => categoryView(asked, category));
  },
  listAdminProducts(asked) {
    const { db, user, query } = asked;
    need(user, 'catalogue.read', 'storefront.manage');
    const page = paged(productsListed(db, ownStore(db), query), query);
    return { ...page, items: page.items.map((product) => productView(asked, product)) };
  },
};

function categoryView({ db, headers }: Asked, category: Category): PanelCategory {
  const { id, name, slug, picture, margin, vat_rate_id, position, active } = category;
  return {
    id,
    name,
    slug,
    image_url: picture && addressOf(headers, picture),
    commission_pct: margin.toFixed(2),
    vat_rate_id,
    position,
    active,
    product_count: [...db.products.values()].filter(({ category_id }) => category_id === id).length,
  };
}

const productView = (asked: Asked, product: Product): PanelProduct => ({
  ...productShown(asked, product),
  vat_rate_id: product.vat_rate_id,
  variants: product.variants.map((variant) => variantView(asked, variant)),
});

const variantView = (asked: Asked, variant: Variant): PanelVariant => ({
  ...variantShown(asked, variant),
  cost: variant.cost === null ? null : amount(variant.cost),
});
