import { moveStock, purchase } from '../books/stock';
import { OWN_STORE, ownStore, vatRateIds } from '../books/terms';
import { fromRow } from '../catalogue/goods';
import type { Product } from '../catalogue/products';
import { DAY, HOUR } from '../clock';
import type { Db } from '../db';
import { productsOf } from '../editing/products';
import { fixedId } from '../fixedId';
import type { Scene } from '../handler';
import { percentOf } from '../money';
import { people } from '../people';
import { story, WHOLE_WAY } from './story';
import { everydayGoods, neighbours } from './town';

/** The slugs of the own store's products, and of a category, for trying a special case. */
export const ownSamples = {
  withoutVariants: 'ventilador-de-mesa',
  /** With low stock, without a SKU, and with a VAT rate that isn't active. */
  hidden: 'juego-de-sabanas-de-algodon-de-dos-plazas-y-media-con-cuatro-fundas',
  repricedYesterday: 'mouse-para-juegos',
  withALongLedger: 'cable-usb-c-de-1-metro',
  withHiddenReviews: 'cargador-rapido-de-20-w',
  emptyCategory: 'temporada-navidena',
} as const;

const INSULTS = [
  'El que atiende es un inútil, no sirve para nada.',
  'Más barato en mi tienda, escríbanme al 0990000000.',
];

const own = (db: Db, slug: string) => db.products.get(fixedId(slug))!;

export function seed(db: Db) {
  const category = {
    id: fixedId(ownSamples.emptyCategory),
    slug: ownSamples.emptyCategory,
    name: 'Temporada navideña',
  };
  const terms = { margin: 9.5, vat_rate_id: vatRateIds.former, position: db.categories.size, active: false };
  db.categories.set(category.id, { ...category, ...terms, picture: null, cover: null });

  addHidden(db, 'Ventilador de mesa | lamp #8fb8d8 | 21 | Llega en verano.', () => ({ variants: [], pictures: [] }));
  addHidden(
    db,
    'Juego de sábanas de algodón de dos plazas y media, con cuatro fundas | towels #8fb8d8 | 42 | De 300 hilos.',
    ({ variants }) => ({
      vat_rate_id: vatRateIds.former,
      variants: variants.map((variant, at) => ({ ...variant, sku: null, stock: at * 2 })),
    }),
  );

  // Everyday products get their cost from past deliveries; some have none.
  const delivered = new Set(everydayGoods(db, 'own').map(({ variants }) => variants[0]));
  for (const variant of productsOf(db, ownStore(db)).flatMap(({ variants }) => variants))
    if (!delivered.has(variant)) variant.cost = percentOf(variant.price, 60);

  own(db, ownSamples.repricedYesterday).variants[0]!.priced_at = db.clock.text(-DAY);

  const { reviews } = own(db, ownSamples.withHiddenReviews);
  INSULTS.forEach((comment, at) => {
    const written = { comment, rating: 1, created_at: db.clock.text(-(at * 9 + 5) * HOUR) };
    Object.assign(reviews[at]!, written, { hidden_at: db.clock.text(-HOUR) });
  });
}

/** This product's stock has changed for every possible reason. */
export function scenes(db: Db): Scene[] {
  const cable = own(db, ownSamples.withALongLedger).variants[0]!;
  const by = people.admin;
  const week = (weeks: number): Scene[] => [
    { ago: 7 * weeks * DAY, play: () => purchase(db, cable, 5, 310, { by, note: 'Importadora del Austro' }) },
    { ago: (7 * weeks - 2) * DAY, play: () => moveStock(db, cable, -1, 'adjustment', { by, note: 'Empaque roto' }) },
  ];
  const goods = [ownSamples.withALongLedger];
  const returned = [...WHOLE_WAY, 'claimed', 'claimApproved', 'claimPickedUp', 'claimRefunded'] as const;
  return [
    ...[4, 3, 2, 1].flatMap(week),
    ...story({ ago: 11 * DAY, customer: neighbours[0]!, goods, plot: ['customerCancels'] }),
    ...story({ ago: 9 * DAY, customer: neighbours[1]!, goods, plot: [...returned] }),
  ];
}

function addHidden(db: Db, row: string, change: (product: Product) => Partial<Product>) {
  const plain = { ...fromRow(row, 2, db.clock.now()), vendor_id: OWN_STORE, category_id: fixedId('hogar') };
  db.products.set(plain.id, { ...plain, active: false, sold: 0, reviews: [], ...change(plain) });
}
