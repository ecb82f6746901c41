import type { Locator, Page } from '@playwright/test';

import { OWN_STORE } from '../../backend/books/terms';
import { samples } from '../../backend/catalogue/samples';
import type { Db } from '../../backend/db';
import type { Operations } from '../../backend/operations';
import { waitsForCustomer } from '../../backend/orders/arrival';
import { bring } from '../../backend/orders/progress';
import { people } from '../../backend/people';
import { ownerOf } from '../../backend/vendor/owners';
import { todayOf } from '../../backend/zone';
import { expect, test } from '../app';
import { productOf, watchOrders } from '../customer/buying';
import { button, inDialog } from '../finding';

/** `DAY_SEED=7 npx playwright test wholeDay` plays another bad day. */
const SEED = Number(process.env.DAY_SEED ?? 1);
const PHONE = { viewport: { width: 390, height: 844 } };
const BAKERY = 'Panadería La Espiga';

test.use(PHONE);
test.setTimeout(600_000);

const said = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();
const tab = (page: Page, name: string) => page.getByRole('tab', { name }).filter({ visible: true }).first().click();
const codeOn = (page: Page) => said(page, /^\d{4}$/).innerText();

const MISHAPS = ['answer', 'request', 'sockets', 'tokens', 'twice'] as const;

/** Sends something, on a bad day under a mishap; then it is tried again for as long as the screen offers that. */
function sender(db: Db, seed: number | null) {
  let chance = (seed ?? 0) * 7919;
  return async (operation: keyof Operations, press: Locator, done: Locator) => {
    chance = (chance * 48_271) % 2_147_483_647;
    const mishap = seed === null ? null : MISHAPS[chance % MISHAPS.length]!;
    const lose = mishap === 'answer' || mishap === 'request' ? mishap : null;
    const page = press.page();
    await test.step(`${operation}, ${mishap ?? 'well'}`, async () => {
      await expect(press).toBeEnabled();
      // A browser repeats by itself what was lost on a connection that it had kept open.
      if (lose) db.switches.set(operation, { lose });
      if (mishap === 'sockets') for (const socket of db.sockets.keys()) socket.close(1012);
      if (mishap === 'tokens') for (const { access } of db.sessions.values()) access.clear();
      const lost = lose && page.waitForEvent('requestfailed', (request) => request.method() !== 'GET');
      await press.click({ clickCount: mishap === 'twice' ? 2 : 1 });
      if (lost) {
        await lost;
        if (lose === 'request') await expect(done).toBeHidden();
        db.switches.delete(operation);
        await press.click({ timeout: lose === 'request' ? undefined : 2000 }).catch(() => null);
      }
      await expect(done).toBeVisible({ timeout: 30_000 });
      await expect(async () => {
        await page.keyboard.press('Escape');
        await expect(page.getByRole('dialog')).toHaveCount(0, { timeout: 1000 });
      }).toPass();
    });
  };
}

for (const [day, seed] of [
  ['a good day', null],
  [`a bad network, seed ${SEED}`, SEED],
] as const)
  test(`one order goes from a guest's cart to the store's payment: ${day}`, async ({
    page: customer,
    db,
    windowOf,
  }) => {
    // A seeded order that is about to be fetched at its shop would count in the report too.
    for (const order of db.orders.values()) if (waitsForCustomer(order)) bring(db, order, 'delivered');
    const send = sender(db, seed);
    const placed = watchOrders(db);
    const counts = () => [db.orders, db.returns, db.reviews, db.settlements].map(({ size }) => size);
    const before = counts();
    const bakery = await windowOf('vendor');
    const warehouse = await windowOf(ownerOf(db, OWN_STORE));
    const courier = await windowOf('refusedCourier', {
      permissions: ['geolocation'],
      geolocation: { latitude: -0.18, longitude: -78.47 },
    });
    const staff = await windowOf('admin');
    const homes = new Map([
      [customer, '/'],
      [bakery, '/vendor'],
      [warehouse, '/vendor'],
      [courier, '/courier/available'],
      [staff, '/admin'],
    ]);
    await Promise.all([...homes].map(([window, home]) => window.goto(home)));

    const section = async (name: RegExp) => {
      await tab(staff, 'Panel');
      await button(staff, name).first().click();
    };
    const centsOf = async (label: string) => {
      const tile = await said(staff, new RegExp(`^${label}$`))
        .locator('..')
        .innerText();
      return Number(/\$([\d.,]+)/.exec(tile)![1]!.replaceAll(/\D/g, ''));
    };
    await section(/^Ventas de hoy/);
    const [soldToday, firstDay] = [await centsOf('Vendido'), todayOf(db)];
    await section(/^Reportes/);
    const reported = await centsOf('Ventas entregadas');

    // The customer buys.
    const [bread, mug] = [productOf(db, samples.plain), productOf(db, 'taza-viajera')];
    for (const { name } of [bread, mug]) {
      const search = customer.getByRole('textbox').filter({ visible: true }).first();
      await search.fill(name);
      await search.press('Enter');
      await button(customer, `Agregar ${name} al carrito`).first().click();
      await button(customer, /^Agregar al carrito/).click();
      await expect(customer.getByRole('dialog')).toBeHidden();
    }
    await tab(customer, 'Carrito');
    await customer.getByLabel('Código de cupón').fill('HOLA10');
    await button(customer, 'Aplicar').click();
    await button(customer, /^Continuar\s*\$/).click();
    await button(customer, 'Continuar con Google').click();
    await customer.getByRole('radio', { name: /Pago al recibir/ }).click();
    await send('placeOrder', button(customer, 'Confirmar pedido'), said(customer, 'Tu clave de seguridad'));
    const title = await said(customer, /^Pedido #\d+$/).innerText();

    // Both stores pack, and a courier brings it.
    for (const store of [bakery, warehouse]) {
      await button(store, title).click();
      await send('markSuborderReceived', button(store, 'Confirmar que lo recibí'), button(store, 'Marcar como listo'));
      const chooser = store.waitForEvent('filechooser');
      await button(store, 'Tomar foto del paquete').click();
      await (await chooser).setFiles('assets/icon.png');
      await expect(said(store, 'Foto del paquete guardada')).toBeVisible();
      await send(
        'markSuborderReady',
        button(store, 'Marcar como listo'),
        said(store, 'Ningún motorizado lo ha tomado'),
      );
    }
    await button(courier, 'Tomarme la foto').click();
    await button(courier, 'Usar una foto de prueba').click();
    await courier
      .getByRole('heading', { name: title })
      .locator('../..')
      .getByRole('button', { name: 'Tomar el pedido' })
      .click();
    const toPickUp = button(courier, 'Recoger con el código de la tienda');
    await send('takeOrder', inDialog(courier, 'Tomar el pedido'), toPickUp);
    for (const done of [1, 2]) {
      const store = (await said(courier, /^Recoge en/).innerText()).includes(BAKERY) ? bakery : warehouse;
      await toPickUp.click();
      await courier.getByLabel('Código de la tienda').fill(await codeOn(store));
      await send('pickUpStop', inDialog(courier, 'Confirmar recogida'), said(courier, `${done} de 3 paradas`));
    }
    await button(courier, 'Entregar el pedido').click();
    await courier.getByLabel('Clave del cliente').fill(await codeOn(customer));
    await send('handOverStop', inDialog(courier, 'Confirmar entrega'), said(courier, 'Efectivo que llevas'));

    // The customer keeps the mug, and returns the bread.
    const invoice = customer.waitForEvent('download');
    await button(customer, /^Descargar el PDF de la factura/).click();
    await invoice;
    await button(customer, 'Calificar').last().click();
    await customer.getByRole('radio', { name: '4 estrellas' }).click();
    await send('leaveReview', inDialog(customer, 'Publicar'), customer.getByRole('img', { name: '4 estrellas' }));
    await button(customer, 'Devolver').first().click();
    await inDialog(customer, 'Agregar una unidad').click();
    await inDialog(customer, 'Llegó dañado o no funciona').click();
    await send('openReturn', inDialog(customer, 'Pedir la devolución'), said(customer, 'Solicitada'));
    await bakery.getByLabel('Número de factura').fill('001-002-000077777');
    await send(
      'registerSuborderInvoice',
      button(bakery, 'Registrar factura'),
      said(bakery, 'Factura 001-002-000077777'),
    );

    // The staff close the day.
    await section(/^Caja/);
    const row = said(staff, people.refusedCourier.full_name).locator('..');
    await send('receiveAdminCash', button(row, 'Recibí el efectivo'), row.getByText(/^Recibió/));
    await expect(said(courier, 'Efectivo que llevas')).toBeHidden();

    await section(/^Devoluciones/);
    await said(staff, title).click();
    await send('resolveAdminReturn', button(staff, 'Aprobar'), button(staff, 'Marcar como recibida'));
    await send('resolveAdminReturn', button(staff, 'Marcar como recibida'), button(staff, 'Registrar reembolso'));
    await staff.getByLabel('Monto del reembolso').fill('1');
    await send('resolveAdminReturn', button(staff, 'Registrar reembolso'), said(staff, 'Reembolsada'));
    await expect(said(customer, 'Reembolsada')).toBeVisible();

    await section(/^Pagos/);
    await button(staff, new RegExp(BAKERY)).first().click();
    await staff.locator('input[type=date]').last().fill(todayOf(db));
    const toPay = button(staff, 'Marcar como pagado');
    await send('closeAdminSettlement', button(staff, 'Cerrar periodo y emitir'), toPay);
    await toPay.click();
    await send('markAdminSettlementPaid', inDialog(staff, 'Marcar como pagado'), said(staff, /Pagado el /));
    await tab(bakery, 'Pagos');
    await button(bakery, /Pagado/)
      .first()
      .click();
    await expect(said(bakery, title)).toBeVisible();

    const sales = bread.variants[0]!.price + mug.variants[0]!.price;
    // Midnight begins the figures anew.
    if (todayOf(db) === firstDay) {
      await section(/^Ventas de hoy/);
      await expect.poll(() => centsOf('Vendido')).toBe(soldToday + sales);
      await section(/^Reportes/);
      await expect.poll(() => centsOf('Ventas entregadas')).toBe(reported + sales);
    }
    expect(counts()).toEqual(before.map((count) => count + 1));
    const discount = Math.round(sales / 10);
    expect(placed()).toMatchObject([{ discount, taken: { cash: sales - discount + 250 }, refunds: [{ amount: 100 }] }]);
  });
