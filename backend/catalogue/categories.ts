import { addressOf } from '../addressOf';
import { vatRateIds } from '../books/terms';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import type { Handlers } from '../handler';
import { picture } from './pictures';
import { shelves } from './shops';

export type Category = {
  id: string;
  name: string;
  slug: string;
  /** Without a background, since the app draws one. */
  picture: string | null;
  /** The same with a background. */
  cover: string | null;
  position: number;
  active: boolean;
  /** The platform's margin on stores' sales, in per cent. */
  margin: number;
  vat_rate_id: string;
};

/** Food and medicine have no VAT and a lower margin. */
const ESSENTIALS = ['mercado', 'panaderia', 'farmacia'];

export const tables = () => ({ categories: new Map<string, Category>() });

export function seed(db: Db) {
  Object.values(shelves).forEach(({ slug, name, looks }, position) => {
    const id = fixedId(slug);
    const pictures = { picture: looks && picture(looks, 'alone'), cover: looks && picture(looks, 0) };
    const terms = ESSENTIALS.includes(slug)
      ? { margin: 10, vat_rate_id: vatRateIds.zero }
      : { margin: 15, vat_rate_id: vatRateIds.standard };
    db.categories.set(id, { id, name, slug, ...pictures, ...terms, position, active: true });
  });
}

export const handlers: Handlers = {
  listCategories: ({ db, headers }) =>
    activeCategories(db).map(({ id, name, slug, picture: path, position }) => ({
      id,
      name,
      slug,
      image_url: path && addressOf(headers, path),
      position,
    })),
};

const activeCategories = (db: Db) =>
  [...db.categories.values()].filter(({ active }) => active).toSorted((a, b) => a.position - b.position);
