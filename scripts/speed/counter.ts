// Measures how soon the till responds to a key with a full ticket on a slow phone.
import { randomUUID } from 'node:crypto';

import { counterShelf } from '../../backend/books/counter';
import { ringUpCounterSaleBodyLinesMax } from '../../src/api/counter/counter.zod';
import { report } from './report';
import { onAPhone, timeOf } from './slowPhone';

// Fills the ticket with as many lines as the sale's schema allows, then times the same five keys
// in the search and in the cash amount. The variants must be in the database before the page
// opens.
void onAPhone('cashier', async (page, db) => {
  const { product, variant } = counterShelf(db)[0]!;
  // Counting from 100 keeps the codes equally long, so a button's name matches one code only;
  // `LINEA-1` would also match `LINEA-10`.
  const codes = Array.from({ length: ringUpCounterSaleBodyLinesMax }, (_, at) => `LINEA-${100 + at}`);
  product.variants = codes.map((sku) => ({ ...variant, id: randomUUID(), sku }));

  await page.goto('/admin/counter');
  const search = page.getByLabel('Código o nombre del producto');
  for (const code of codes) {
    await search.fill(code);
    await page.getByRole('button', { name: code }).click();
  }

  const keys = ['1', '2', '.', '5', '0'].map((key) => () => page.keyboard.press(key));
  report(`A key in the till's search, with ${codes.length} lines`, await timeOf(page, 'keydown', keys), 50, 'ms');
  // Keys go to whatever has the focus, so the same functions now type into the amount.
  await page.getByLabel('Efectivo', { exact: true }).focus();
  report("A key in the till's amount", await timeOf(page, 'keydown', keys), 50, 'ms');
});
