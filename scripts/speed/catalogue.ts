// Measures how soon a store's largest forms respond on a slow phone, and how long an import takes.
import type { Page } from '@playwright/test';

import { samples } from '../../backend/catalogue/samples';
import { createDb, type Db } from '../../backend/db';
import { importProducts } from '../../backend/editing/productSheet';
import { workbook } from '../../backend/files/documents';
import { fixedId } from '../../backend/fixedId';
import { people } from '../../backend/people';
import { STORE_SHEET_COLUMNS } from '../../src/features/productEditor/rules/excelImport';
import { report } from './report';
import { onAPhone, timeOf } from './slowPhone';

/**
 * Times an import on the backend alone, then the vendor's product form in the browser, one after
 * the other in a single run of `onAPhone`. The import works on a database of its own, so its rows
 * never reach the form. The form's options are written into the database that the served backend
 * reads. The ticks add up: the first sixteen make the price rows for the first figure, and the
 * rest complete the lists for the second.
 */
const ROWS = 2000;
const LISTS = ['A', 'B', 'C', 'D', 'E', 'F'];
const TEN = Array.from({ length: 10 }, (_, at) => at);

/**
 * The attributes are replaced before the page loads and tied to the bread's category. Labels run
 * from `A0` to `F9`, and none is part of another, so a checkbox is found by its label alone.
 */
async function openOptions(page: Page, db: Db) {
  const bread = db.products.get(fixedId(samples.plain))!;
  db.attributes = LISTS.map((name) => ({
    attribute_id: fixedId(name),
    code: name,
    name,
    kind: 'choice',
    category_ids: [bread.category_id],
    values: TEN.map((at) => ({ attribute_value_id: fixedId(name + at), label: name + at, swatch: null })),
  }));
  await page.goto('/vendor/products');
  await page.getByRole('button', { name: bread.name }).click();
  await page.getByRole('button', { name: 'Elegir de la lista' }).click();
}

async function reportImport() {
  const db = createDb();
  const rows = Array.from({ length: ROWS }, (_, at) => {
    // Two rows in a row share an article: rows 6 and 7 both give `articulo-3`, with the options 0
    // and 1 and their own SKUs. So 2000 rows make 1000 products of two variants.
    const article = `articulo-${at >> 1}`;
    return [article, article, null, 'hogar', `Opción ${at % 2}`, `SKU-${at}`, 4.5, 2, 10, true];
  });
  const file = await workbook('productos.xlsx', { products: [STORE_SHEET_COLUMNS, ...rows] });
  // The clock starts once the workbook is built, so only the import counts. This is plain elapsed
  // time in Node, which the phone's slowed CPU doesn't affect.
  const begun = performance.now();
  const { variants } = await importProducts(db, db.stores.get(people.vendor.vendor_id!)!, people.vendor, file);
  report(`The backend imports ${variants} rows`, performance.now() - begun, 2000, 'ms');
}

void onAPhone('vendor', async (page, db) => {
  await reportImport();
  await openOptions(page, db);
  const tick = (name: string) => page.getByRole('checkbox', { name }).click();
  const all = LISTS.flatMap((list) => TEN.map((at) => list + at));

  // Ten values of A and six of B combine into 10 × 6 = 60 price rows; the box focused below is the
  // 31st, in the middle.
  for (const name of all.slice(0, 16)) await tick(name);
  await page.getByRole('textbox', { name: 'Precio', exact: true }).nth(30).focus();
  const keys = ['1', '2', '.', '5', '0'].map((key) => () => page.keyboard.press(key));
  report('A key in one of sixty price rows', await timeOf(page, 'keydown', keys), 50, 'ms');

  for (const name of all.slice(16)) await tick(name);
  // Every box is already ticked, so the first click of a pair clears it and the second sets it
  // again. Each pair thus leaves all six lists full for the next one.
  const ticks = ['A0', 'A0', 'F0', 'F0', 'C5', 'C5'].map((name) => () => tick(name));
  report('A tick among six lists of ten', await timeOf(page, 'click', ticks), 100, 'ms');
});
