import { DAY } from '../clock';
import { fixedId } from '../fixedId';
import { cents, percentOf } from '../money';
import type { Subject } from './drawings/picture';
import { earlierReviews } from './opinions';
import { picture, type Looks } from './pictures';
import type { Product } from './products';
import { descriptions, soldOutVariants, offers, reviewCounts, samples, stocks } from './samples';
import { shelves, shops } from './shops';
import { variantsOf } from './variants';

const CUTS = [10, 15, 20, 25, 30];

/** The seeded products of all stores. */
export const goods = (now: number): Product[] =>
  Object.entries(shops).flatMap(([store, { sells }]) =>
    sells.flatMap((shelf) => {
      const { slug, goods: rows } = shelves[shelf];
      const place = { vendor_id: fixedId(store), category_id: fixedId(slug) };
      return rows
        .trim()
        .split('\n')
        .map((row, at) => ({ ...place, ...fromRow(row, at, now) }));
    }),
  );

export function fromRow(row: string, at: number, now: number): Omit<Product, 'vendor_id' | 'category_id'> {
  const [name = '', looks = '', price = '', description = ''] = row.split(' | ');
  const [subject] = looks.split(' ') as [Subject];
  const slug = slugOf(name);
  const id = fixedId(slug);
  const moment = (away: number) => new Date(now + away).toISOString();
  const priced_at = moment(-30 * DAY);
  const deal = offers[slug] ?? (at % 8 === 5 ? { off: CUTS[at % 5]!, runs: at % 16 === 5 ? 6 * DAY : null } : null);

  const variants = variantsOf(subject).map(({ name: option, colour, photographed, times }, index) => {
    const full = cents(Number(price) * times);
    const shown = photographed || (slug === samples.oneColourWithAPhoto && index === 1);
    const cut = slug === samples.offerOnTheCheapestSize && index > 0 ? null : deal;
    return {
      id: fixedId(`${slug}/${option}`),
      name: option,
      sku: `${slug.slice(0, 3)}-${id.slice(0, 4)}-${index + 1}`.toUpperCase(),
      swatch: colour,
      picture: shown && colour ? picture(`${subject} ${colour}` as Looks, 0) : null,
      price: full,
      priced_at,
      offer: cut && {
        price: full - percentOf(full, cut.off),
        ends_at: cut.runs === null ? null : moment(cut.runs),
      },
      stock: soldOutVariants[slug] === index ? 0 : (stocks[slug] ?? 8 + ((at * 7 + index * 5) % 30)),
      cost: null,
      low_stock_threshold: 3,
      active: true,
      option_ids: [],
    };
  });
  return {
    id,
    slug,
    name,
    description: descriptions[slug] ?? description,
    vat_rate_id: null,
    pictures: views(slug, looks as Looks, 1 + (at % 3)),
    active: true,
    created_at: moment(-(((at * 37) % 200) + 1) * DAY),
    sold: (at * 53) % 97,
    reviews: earlierReviews({ id, looks: looks as Looks, seed: at, count: reviewCounts[slug] }, now),
    variants,
  };
}

function views(slug: string, looks: Looks, count: number) {
  if (slug === samples.withoutPictures) return [];
  if (slug === samples.withABrokenPicture) return ['/pictures/lost.svg'];
  return Array.from({ length: count }, (_, view) => picture(looks, view));
}

const slugOf = (name: string) =>
  name
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
