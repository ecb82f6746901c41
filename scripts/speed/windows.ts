// Measures how soon one person's step is visible in the windows of others, at full speed.
import type { Locator, Page } from '@playwright/test';

import { samples } from '../../backend/catalogue/samples';
import { drawFace } from '../../backend/couriers/face';
import { buy } from '../../backend/history/buy';
import { photographParcel } from '../../backend/orders/progress';
import { people } from '../../backend/people';
import { UNHURRIED } from '../../e2e/app';
import { button } from '../../e2e/finding';
import { report } from './report';
import { onAPhone, startAt } from './slowPhone';

const LIMIT = 1000;
/** In milliseconds. The app refetches the same data every two seconds at most, so a step waits for the last refetch. */
const REFETCH_INTERVAL = 3000;

/** Measures from the press until all other windows show their text, which none of them may show before. */
async function reportStep(what: string, press: Locator, shown: [Page, string][]) {
  // Runs with every frame, unlike a locator.
  const says = (text: string) => `document.body.innerText.includes('${text}')`;
  for (const [page, text] of shown) await page.waitForFunction(`!${says(text)}`);
  await press.page().waitForTimeout(REFETCH_INTERVAL);
  await press.click({ trial: true });
  const pressed = performance.now();
  await Promise.all([press.click({ force: true }), ...shown.map(([page, text]) => page.waitForFunction(says(text)))]);
  report(`A step in the other windows: ${what}`, performance.now() - pressed, LIMIT, 'ms');
}

void onAPhone('customer', async (customer, db, windowOf) => {
  const order = buy(db, people.customer, [samples.plain]);
  const part = order.parts[0]!;
  photographParcel(db, order, part);
  drawFace(db, people.refusedCourier); // without a route yet, and now able to take one
  const [store, courier, staff] = [await windowOf('vendor'), await windowOf('refusedCourier'), await windowOf('admin')];
  await courier.context().grantPermissions(['geolocation']);
  await courier.setViewportSize({ width: 390, height: 4000 }); // the order is in the last row
  for (const page of [store, courier]) await page.addInitScript(UNHURRIED);
  await Promise.all([
    startAt(customer, `/orders/${order.id}`),
    startAt(store, `/vendor/suborders/${part.id}`),
    startAt(courier, '/courier/available'),
    startAt(staff, `/admin/orders/${order.id}`),
  ]);
  await button(store, 'Confirmar que lo recibí').click();
  await reportStep('the store has packed', button(store, 'Marcar como listo'), [
    [customer, 'Listo para recoger'],
    [staff, 'Listo para recoger'],
  ]);

  const card = courier.getByRole('heading', { name: `Pedido #${order.number}` }).locator('../..');
  await button(card, 'Tomar el pedido').click();
  await reportStep('a courier takes it', button(courier.getByRole('dialog'), 'Tomar el pedido'), [
    [customer, people.refusedCourier.full_name],
    [store, part.pickup_code],
  ]);

  await button(courier, 'Recoger con el código de la tienda').click();
  await courier.getByLabel('Código de la tienda').fill(part.pickup_code);
  await button(courier, 'Confirmar recogida').click();
  await button(courier, 'Entregar el pedido').click();
  await courier.getByLabel('Clave del cliente').fill(order.pin!);
  await reportStep('it is handed over', button(courier, 'Confirmar entrega'), [
    [customer, 'Llegó a las'],
    [store, 'Registrar factura'],
    [staff, 'Entregado'],
  ]);
});
