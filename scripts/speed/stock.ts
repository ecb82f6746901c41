// Tells how a thousand variants that run low scroll and narrow on a slow phone: `npx tsx scripts/speed/stock.ts`.
import { ownStore } from '../../backend/books/terms';
import type { Db } from '../../backend/db';
import { productsOf } from '../../backend/editing/products';
import { appendVariant } from '../../backend/editing/variants';
import { framesOf, slowed } from './frameRate';
import { onAPhone, timeOf } from './slowPhone';

const LOW = 1000;
const SPEED = 2000;
const SECONDS = 8;

function runLow(db: Db) {
  const products = productsOf(db, ownStore(db));
  for (let at = 0; at < LOW; at += 1) {
    const fields = { name: `Modelo ${at}`, sku: `MOD-${at}`, price: '5', low_stock_threshold: 2 };
    appendVariant(db, products[at % products.length]!, fields);
  }
}

void onAPhone('admin', async (page, db) => {
  runLow(db);
  await page.goto('/admin/stock');
  await page.getByText('MOD-0').waitFor();
  const search = page.getByRole('textbox');
  await search.click();
  const keys = 'taza'.split('').map((key) => () => page.keyboard.press(key));
  console.log(`A letter in the search: ${await timeOf(page, 'keydown', keys)}`);

  await search.clear();
  await page.getByText('MOD-0').waitFor();
  console.table({ scrolled: await framesOf(page.context().browser()!, await slowed(page), SPEED, SECONDS) });
});
