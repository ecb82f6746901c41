import { fromRow } from '../catalogue/goods';
import type { Product } from '../catalogue/products';
import { colours } from '../catalogue/variants';
import { DAY } from '../clock';
import type { Db } from '../db';
import { fixedId } from '../fixedId';

/** The slugs of the bakery's products for trying a special case. */
export const bakerySamples = {
  withoutVariants: 'rosca-de-reyes',
  switchedOff: 'guaguas-de-pan-2-unidades',
  soldOut: 'quesadillas-quitenas-4-unidades',
  threePhotos: 'manjar-de-leche-300-g',
  repricedYesterday: 'jugo-de-naranja-recien-hecho',
  /** Sold by two other stores, not by the bakery. */
  soldByOthers: 'jarro-enlozado',
} as const;

const MUG = 'Jarro enlozado | mug #3d6fb4 | 5.90 | De los de antes: va a la hornilla y no se rompe.';

export function seed(db: Db) {
  /** `fromRow` derives photos and offers from the row's index: index 2 has three photos and no offer. */
  const add = (store: string, category: string, row: string, change: (product: Product) => Partial<Product>) => {
    const plain = { ...fromRow(row, 2, db.clock.now()), vendor_id: fixedId(store), category_id: fixedId(category) };
    const product = { ...plain, sold: 0, reviews: [], ...change(plain) };
    db.products.set(product.id, product);
  };

  add('store-1', 'panaderia', 'Rosca de reyes | donut #c98d4e | 12 | Solo en enero.', () => ({
    active: false,
    variants: [],
  }));
  add('store-1', 'panaderia', 'Guaguas de pan, 2 unidades | buns #c9803d | 3.20 | Vuelven en noviembre.', () => ({
    active: false,
  }));
  add(
    'store-1',
    'panaderia',
    'Quesadillas quiteñas, 4 unidades | empanada #f0c15c | 3.80 | Con queso y achira.',
    (one) => ({
      variants: one.variants.map((variant) => ({ ...variant, stock: 0 })),
    }),
  );
  add('store-1', 'mercado', 'Manjar de leche, 300 g | honey #b9772f | 3.50 | El mismo del mil hojas.', () => ({}));
  add('store-1', 'mercado', 'Jugo de naranja recién hecho | juice #f0a02e | 1.80 | Sin azúcar añadida.', (one) => ({
    variants: one.variants.map((variant) => ({ ...variant, priced_at: db.clock.text(-DAY) })),
  }));

  add('store-2', 'hogar', MUG, painted(bakerySamples.soldByOthers, ['Blanco', 'Azul']));
  add('store-3', 'hogar', MUG, painted(`${bakerySamples.soldByOthers}-2`, ['Azul', 'Rojo', 'Verde']));
}

const painted = (slug: string, names: (keyof typeof colours)[]) => (product: Product) => ({
  id: fixedId(slug),
  slug,
  variants: names.map((name) => ({
    ...product.variants[0]!,
    id: fixedId(`${slug}/${name}`),
    name,
    sku: null,
    swatch: colours[name],
  })),
});
