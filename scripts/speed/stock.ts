// Measures how a list of a thousand variants with low stock scrolls and filters on a slow phone.
import { ownStore } from '../../backend/books/terms';
import type { Db } from '../../backend/db';
import { productsOf } from '../../backend/editing/products';
import { insertVariant } from '../../backend/editing/variants';
import { DOWN, reportFrames } from './frameRate';
import { report } from './report';
import { onAPhone, startAt, timeOf } from './slowPhone';

const LOW = 1000;
const SECONDS = 8;

function runLow(db: Db) {
  const products = productsOf(db, ownStore(db));
  for (let at = 0; at < LOW; at += 1) {
    const fields = { name: `Modelo ${at}`, sku: `MOD-${at}`, price: '5', low_stock_threshold: 2 };
    insertVariant(db, products[at % products.length]!, fields);
  }
}

void onAPhone('admin', async (page, db) => {
  runLow(db);
  await startAt(page, '/admin/stock');
  const search = page.getByRole('textbox');
  await search.click();
  const keys = 'taza'.split('').map((key) => () => page.keyboard.press(key));
  report('A letter in the search of the low stock', await timeOf(page, 'keydown', keys), 100, 'ms');

  await search.clear();
  await page.getByText('MOD-0').waitFor();
  await reportFrames(`${LOW} low variants, scrolled`, page, DOWN, SECONDS);
});
