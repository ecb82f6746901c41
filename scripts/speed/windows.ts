// Tells how soon a step that one person takes shows in the windows of the others, by the clock and at full speed.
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
/** What the app is told within this time after other news, it follows together with them. */
const GATHERED_FOR = 10_000;

/** From the press until the last of the windows shows its text, which none may have shown before. */
async function reportStep(what: string, press: Locator, shown: [Page, string][]) {
  const says = (text: string) => `document.body.innerText.includes('${text}')`; // asked with every frame, unlike a locator
  for (const [page, text] of shown) await page.waitForFunction(`!${says(text)}`);
  await press.page().waitForTimeout(GATHERED_FOR);
  await press.click({ trial: true });
  const pressed = performance.now();
  await Promise.all([press.click({ force: true }), ...shown.map(([page, text]) => page.waitForFunction(says(text)))]);
  report(`A step in the other windows: ${what}`, performance.now() - pressed, LIMIT, 'ms');
}

void onAPhone('customer', async (customer, db, windowOf) => {
  const order = buy(db, people.customer, [samples.plain]);
  const part = order.parts[0]!;
  photographParcel(db, order, part);
  drawFace(db, people.refusedCourier); // he has no route yet, and now may take one
  const [store, courier, staff] = [await windowOf('vendor'), await windowOf('refusedCourier'), await windowOf('admin')];
  await courier.context().grantPermissions(['geolocation']);
  await courier.setViewportSize({ width: 390, height: 4000 }); // the order is the last of the pool's rows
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
