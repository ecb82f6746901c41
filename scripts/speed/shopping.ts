// Tells what a customer's visit costs on a slow phone: `npx tsx scripts/speed/shopping.ts`.
import { onSale } from '../../backend/catalogue/products';
import { onAPhone, timeOf } from './slowPhone';

/**
 * Prints plain figures without limits, in three steps within one window: the time of each tab, the
 * requests of a resting minute, and the growth of memory over repeated visits to products. The
 * order matters, since the minute at rest must come before the rounds that send requests of their
 * own.
 */
const TABS = ['Categorías', 'Carrito', 'Pedidos', 'Perfil', 'Inicio'];
const PRODUCTS = 20;
const ROUNDS = 10;

void onAPhone('customer', async (page, db) => {
  const tab = (name: string) => page.getByRole('tab', { name }).filter({ visible: true }).last().click();
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto('/cart');
  await page.waitForLoadState('networkidle');
  await tab('Inicio');
  await page.waitForTimeout(3000);
  await page.keyboard.press('Escape');
  // Each tab is tapped once, so its figure is a single sample and not a median of several.
  for (const name of TABS) console.log(`The tab "${name}": ${await timeOf(page, 'click', [() => tab(name)])}`);

  const asked: string[] = [];
  page.on('request', (request) => request.url().includes('/api/') && asked.push(new URL(request.url()).pathname));
  // A real minute passes here, as the page's clock isn't replaced. The listener stays on
  // afterwards, but the count is printed before the rounds begin.
  await page.waitForTimeout(60_000);
  console.log(`Requests in a minute at rest: ${asked.length} ${asked.join(' ')}`);

  const devtools = await page.context().newCDPSession(page);
  const used: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    for (const name of TABS) await tab(name);
    for (const { name } of onSale(db).slice(0, PRODUCTS)) {
      const search = page.getByRole('textbox').filter({ visible: true }).first();
      await search.fill(name);
      await search.press('Enter');
      await page.getByText(name, { exact: true }).filter({ visible: true }).last().click();
      // Going back before the product's address is reached would leave the page with the search
      // results instead.
      await page.waitForURL(/product/);
      await page.goBack();
    }
    await devtools.send('HeapProfiler.collectGarbage');
    used.push((await devtools.send('Runtime.getHeapUsage')).usedSize);
  }
  // Both readings are in bytes, so the unit cancels out: 33 million after 30 million prints 1.10.
  console.log(`Memory after ${ROUNDS} rounds, against the first: ${(used.at(-1)! / used[0]!).toFixed(2)} times`);
});
