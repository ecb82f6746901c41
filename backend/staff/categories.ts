/*
 * Manages product categories for staff, one at a time or from a workbook, and lists the VAT rates
 * that can be given to them. Single creation and import both end in add, and both refuse a slug
 * that is taken, so slugs stay unique. Margins are numbers in the store but travel as
 * commission_pct text in requests and views. An import first checks all its rows and adds
 * categories only if none was refused.
 */
import { randomUUID } from 'node:crypto';

import type { PanelCategory } from '../../src/api/types/panelCategory';
import { addressOf } from '../addressOf';
import { vatRateIds } from '../books/terms';
import type { Category } from '../catalogue/categories';
import type { Db } from '../db';
import { amountUpTo, countUpTo, optional, readWorkbook, slugUpTo, textUpTo, truth } from '../editing/workbook';
import { workbook } from '../files/documents';
import { found, need, Refusal, refusal, type Context, type Handlers } from '../handler';

/**
 * Shared by the sheet column and marginOf, so that a form and an import have the same ceiling. 100
 * itself is accepted.
 */
const HIGHEST_MARGIN = 100;

/**
 * The keys serve as the template's header row and as the columns read on import, so renaming one
 * changes both. A row may leave out position and active, which then become 0 and true.
 */
const COLUMNS = {
  name: textUpTo(80),
  slug: slugUpTo(80),
  commission_pct: amountUpTo(HIGHEST_MARGIN),
  position: optional(countUpTo(9999), 0),
  active: optional(truth, true),
};

/**
 * Values follow the order of the keys in COLUMNS. The import recognises these rows by their slug,
 * the second value, so that must stay in second place.
 */
const EXAMPLES = [
  ['Jardín de ejemplo', 'jardin-de-ejemplo', 15, 20, true],
  ['Libros de ejemplo', 'libros-de-ejemplo', 12.5, 21, false],
];

export const handlers: Handlers = {
  listAdminCategories(context) {
    need(context.user, 'catalogue.read', 'storefront.manage');
    return [...context.db.categories.values()].map((category) => categoryView(context, category));
  },
  createAdminCategory(context) {
    const { db, user, body } = context;
    need(user, 'catalogue.write');
    const { name, slug, position, active } = body;
    checkSlug(db, slug);
    const terms = { margin: marginOf(body.commission_pct), vat_rate_id: chosenRate(db, body.vat_rate_id) };
    return categoryView(context, add(db, { name, slug, position, active, ...terms }));
  },
  updateAdminCategory(context) {
    const { db, user, path, body } = context;
    need(user, 'catalogue.write');
    const category = found(db.categories.get(path.category_id));
    // Only a changed slug is checked, because isTaken also looks at this category and would report
    // its own slug as taken.
    if (body.slug && body.slug !== category.slug) checkSlug(db, body.slug);
    // Fields left out keep their value. The new values are all computed before any is assigned, so
    // a refused margin or rate leaves the category untouched. A commission of "0" is a non-empty
    // string and does take effect. For the rate, undefined keeps the present one, while null
    // resets it to the standard.
    Object.assign(category, {
      name: body.name ?? category.name,
      slug: body.slug ?? category.slug,
      position: body.position ?? category.position,
      active: body.active ?? category.active,
      margin: body.commission_pct ? marginOf(body.commission_pct) : category.margin,
      ...(body.vat_rate_id !== undefined && { vat_rate_id: chosenRate(db, body.vat_rate_id, category.vat_rate_id) }),
    });
    return categoryView(context, category);
  },
  deleteAdminCategory({ db, user, path }) {
    need(user, 'catalogue.write');
    const category = found(db.categories.get(path.category_id));
    // Products refer to their category by id, so one still in use can't be removed without leaving
    // them pointing at nothing.
    if (productCount(db, category) > 0) throw new Refusal(409, 'Holds products');
    db.categories.delete(category.id);
  },

  downloadAdminCategoryTemplate({ user }) {
    need(user, 'catalogue.read');
    return workbook('plantilla-categorias.xlsx', { categories: [Object.keys(COLUMNS), ...EXAMPLES] });
  },
  async importAdminCategories({ db, user, body }) {
    need(user, 'catalogue.write');
    const { rows, refuse, refusals } = await readWorkbook(body.file, COLUMNS);
    // Each row gets at most one slug refusal, from the first test that fits. For repeats the
    // earliest row is kept: with the same slug at positions 0 and 3, findIndex gives 0 for both,
    // so only position 3 is refused.
    rows.forEach(({ row, cells: { slug } }, at) => {
      if (!slug) return;
      if (EXAMPLES.some(([, example]) => example === slug)) refuse(row, 'slug', 'example_row');
      else if (isTaken(db, slug)) refuse(row, 'slug', 'slug_taken');
      else if (rows.findIndex(({ cells }) => cells.slug === slug) < at) refuse(row, 'slug', 'repeated_in_file');
    });
    const errors = refusals();
    // One refused row stops the whole import, so a corrected file can be sent again without
    // colliding with rows from the first attempt.
    if (errors.length) return { categories: 0, errors };

    for (const { cells } of rows) {
      // The cast relies on the return above: by now no cell has been refused. The sheet's
      // commission_pct becomes the margin field that categories store.
      const { commission_pct: margin, ...fields } = cells as Required<typeof cells>;
      // The sheet has no column for the rate, so imported categories start with the standard one.
      add(db, { ...fields, margin, vat_rate_id: vatRateIds.standard });
    }
    return { categories: rows.length, errors };
  },

  listAdminVatRates({ db, user }) {
    need(user, 'catalogue.read');
    return [...db.vatRates.values()].map(({ id, sri_code, kind, percent, active }) => ({
      vat_rate_id: id,
      sri_code,
      kind,
      percentage: percent.toFixed(2),
      standard: id === vatRateIds.standard,
      active,
    }));
  },
};

/** Defaults to the standard rate. A rate that isn't active can only be kept. */
export function chosenRate(db: Db, id: string | null | undefined, held?: string | null) {
  if (!id) return vatRateIds.standard;
  // With held set to an inactive rate, sending that same id passes, but switching to another
  // inactive or unknown one gives a 422.
  if (id !== held && !db.vatRates.get(id)?.active) throw refusal(422, 'unknown_rate', 'vat_rate_id');
  return id;
}

function add(db: Db, fields: Omit<Category, 'id' | 'picture' | 'cover'>) {
  const category = { ...fields, id: randomUUID(), picture: null, cover: null };
  db.categories.set(category.id, category);
  return category;
}

/**
 * Compares slugs exactly, so a difference in case makes a different slug. Inactive categories
 * count as well.
 */
const isTaken = (db: Db, slug: string) => [...db.categories.values()].some((one) => one.slug === slug);

function checkSlug(db: Db, slug: string) {
  if (isTaken(db, slug)) throw new Refusal(409, 'Slug taken');
}

function marginOf(percent: string) {
  if (Number(percent) > HIGHEST_MARGIN) throw refusal(422, 'less_than_equal', 'commission_pct');
  return Number(percent);
}

const productCount = (db: Db, { id }: Category) =>
  [...db.products.values()].filter(({ category_id }) => category_id === id).length;

/**
 * The margin goes out with two decimals, 12.5 as "12.50", and a category without a picture has a
 * null image_url.
 */
function categoryView({ db, headers }: Context, category: Category): PanelCategory {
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
    product_count: productCount(db, category),
  };
}
