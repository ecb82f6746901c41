// Tells how soon a store's largest forms answer on a slow phone, and how long an import takes: `npx tsx scripts/catalogue.ts`.
// It measures the app that `npm test` has built. Times are the thread's own, so a busy machine adds little.
import { type Browser, chromium, type Page } from '@playwright/test';

import { samples } from '../backend/catalogue/samples';
import { createDb, type Db } from '../backend/db';
import { importProducts } from '../backend/editing/productSheet';
import { workbook } from '../backend/files/documents';
import { fixedId } from '../backend/fixedId';
import { people } from '../backend/people';
import { serve } from '../backend/serve';
import { giveAccess, openSession } from '../backend/sessions';
import { mapBackendTo } from '../e2e/app';
import { serveSite } from '../e2e/serveSite';
import { STORE_SHEET_COLUMNS } from '../src/features/vendor/catalogue/rules/sheets';
import { findBrowser } from './browser.mjs';

/**
 * Chromium's throttling rate: 4 makes the processor seem four times slower.
 */
const SLOWDOWN = 4;
const ROWS = 2000;
const LISTS = ['A', 'B', 'C', 'D', 'E', 'F'];
const TEN = Array.from({ length: 10 }, (_, at) => at);

/**
 * An event of the trace. `tts` is the thread's own time in microseconds, and only some events
 * carry a message.
 */
type Stamp = { name: string; tts: number; args: { data?: { message?: string } } };

/**
 * Opens the product form with its option lists, signed in as the vendor. The six lists of ten
 * replace the attributes of the backend's database before the page loads, so the form gets them
 * from its first request.
 */
async function openOptions(browser: Browser, address: string, db: Db) {
  const bread = db.products.get(fixedId(samples.plain))!;
  db.attributes = LISTS.map((name) => ({
    attribute_id: fixedId(name),
    code: name,
    name,
    kind: 'choice',
    category_ids: [bread.category_id],
    values: TEN.map((at) => ({ attribute_value_id: fixedId(name + at), label: name + at, swatch: null })),
  }));
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  // Runs before the app's own scripts, so the app finds the session on its first read and shows no
  // sign-in.
  await page.addInitScript(
    (token) => {
      localStorage.setItem('varelo_installed', '1');
      sessionStorage.setItem('varelo_access_token', token);
    },
    giveAccess(db, openSession(db, people.vendor)).access_token,
  );
  await page.goto(`${address}/vendor/products`);
  await page.getByRole('button', { name: bread.name }).click();
  await page.getByRole('button', { name: 'Elegir de la lista' }).click();
  return page;
}

/** The usual milliseconds from an event to the end of the next picture. */
async function timeOf(page: Page, event: string, actions: (() => Promise<void>)[]) {
  // The listener captures, so it stamps `asked` before handlers further down the page start. The
  // task posted from the animation frame runs after that frame's work and stamps `shown`. A second
  // call with the same event on one page would stamp each event twice.
  await page.evaluate(`addEventListener('${event}', () => {
    console.timeStamp('asked');
    requestAnimationFrame(() => scheduler.postTask(() => console.timeStamp('shown'), { priority: 'user-blocking' }));
  }, true)`);
  const browser = page.context().browser()!;
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await browser.startTracing(page, { categories: ['devtools.timeline'] });
  // The pause lets the work of one action end before the next, because the stamps are paired by
  // their order.
  for (const action of actions) {
    await action();
    await page.waitForTimeout(1500);
  }
  const events: Stamp[] = JSON.parse((await browser.stopTracing()).toString()).traceEvents;
  // Back to full speed, so that the ticks between two measurements don't take four times as long.
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });

  const stamps = (message: string) => events.filter(({ args }) => args.data?.message === message).map(({ tts }) => tts);
  const shown = stamps('shown');
  const times = stamps('asked').map((asked, at) => Math.round((shown[at]! - asked) / 1000));
  // The middle of the sorted times, or the upper of the two middle ones: index 2 of five, index 3
  // of six. The brackets keep the order of the actions.
  return `${times.toSorted((a, b) => a - b)[times.length >> 1]} ms (${times.join(', ')})`;
}

async function importTime() {
  const db = createDb();
  // Two rows in a row share an article and differ in option and SKU: rows 0 and 1 are both
  // `articulo-0`. So 2,000 rows make 1,000 products of two variants. The cells must keep the order
  // of STORE_SHEET_COLUMNS.
  const rows = Array.from({ length: ROWS }, (_, at) => {
    const article = `articulo-${at >> 1}`;
    return [article, article, null, 'hogar', `Opción ${at % 2}`, `SKU-${at}`, 4.5, 2, 10, true];
  });
  const file = await workbook('productos.xlsx', { products: [STORE_SHEET_COLUMNS, ...rows] });
  // The clock starts once the workbook is made, so only the import counts.
  const begun = performance.now();
  const { variants } = await importProducts(db, db.stores.get(people.vendor.vendor_id!)!, people.vendor, file);
  return `${variants} rows imported: ${Math.round(performance.now() - begun)} ms`;
}

async function main() {
  // Comes before the servers and the browser start, so they don't compete with the import.
  console.log(await importTime());
  const [backend, site] = await Promise.all([serve(0), serveSite('dist/web')]);
  const browser = await chromium.launch({ executablePath: findBrowser(), args: [mapBackendTo(backend.port)] });
  const page = await openOptions(browser, site.address, backend.db);
  const tick = (name: string) => page.getByRole('checkbox', { name }).click();
  const all = LISTS.flatMap((list) => TEN.map((at) => list + at));

  // Sixteen ticks are A0 to A9 and B0 to B5, and ten times six options make the sixty price rows.
  for (const name of all.slice(0, 16)) await tick(name);
  await page.getByRole('textbox', { name: 'Precio', exact: true }).nth(30).focus();
  // Functions, not presses: `timeOf` presses the keys one by one while it traces.
  const keys = ['1', '2', '.', '5', '0'].map((key) => () => page.keyboard.press(key));
  console.log(`A key in one of sixty price rows: ${await timeOf(page, 'keydown', keys)}`);

  for (const name of all.slice(16)) await tick(name);
  // Each option is clicked twice in a row, so the second click undoes the first and every pair
  // starts from the same form.
  const ticks = ['A0', 'A0', 'F0', 'F0', 'C5', 'C5'].map((name) => () => tick(name));
  console.log(`A tick among six lists of ten: ${await timeOf(page, 'click', ticks)}`);

  await browser.close();
  site.stop();
  backend.stop();
}

void main();
