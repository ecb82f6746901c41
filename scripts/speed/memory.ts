// Measures whether memory grows when a customer opens all tabs and twenty products again and again.
import { onSale } from '../../backend/catalogue/products';
import { findRouter } from './everyPage';
import { report } from './report';
import { onAPhone, startAt, untilSilent } from './slowPhone';

/**
 * Repeats the same round of tabs and products in one window and reads the heap after each. The
 * last reading is divided by the first, so what the app loads once in the first round doesn't
 * count as growth.
 */
const TABS = ['Categorías', 'Carrito', 'Pedidos', 'Perfil', 'Inicio'];
const PRODUCTS = 20;
const ROUNDS = 10;

void onAPhone('customer', async (page, db) => {
  await startAt(page, '/');
  await findRouter(page);
  const devtools = await page.context().newCDPSession(page);
  const used: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    for (const name of TABS) {
      await page.getByRole('tab', { name }).filter({ visible: true }).last().click();
      await untilSilent(page, 300);
    }
    for (const { slug } of onSale(db).slice(0, PRODUCTS)) {
      await page.evaluate(`router.push('/product/${slug}')`);
      const trail = page.getByLabel('Dónde estás');
      // Waiting for the trail to appear and then to leave the document ensures that each product
      // page is really built and removed before the next one opens.
      await trail.waitFor();
      await page.evaluate('router.back()');
      await trail.waitFor({ state: 'detached' });
    }
    // Without this, the reading would include objects that are no longer used but not yet
    // collected.
    await devtools.send('HeapProfiler.collectGarbage');
    const { usedSize, embedderHeapUsedSize } = await devtools.send('Runtime.getHeapUsage');
    used.push((usedSize + embedderHeapUsedSize) / 1e6);
  }
  const remark = `${used.map(Math.round).join(', ')} MB`;
  report(
    `Memory after ${ROUNDS} rounds of tabs and products, against the first`,
    used.at(-1)! / used[0]!,
    1.2,
    '×',
    remark,
  );
});
