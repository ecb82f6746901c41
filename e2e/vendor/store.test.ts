import type { Page } from '@playwright/test';

import { chargesOf } from '../../backend/books/memberships';
import { attachReceipt, contentsOf, paySettlement, settlementsOf } from '../../backend/books/settlements';
import { samples } from '../../backend/catalogue/samples';
import { DAY } from '../../backend/clock';
import type { Db } from '../../backend/db';
import { fixedId } from '../../backend/fixedId';
import { transferReceipt } from '../../backend/history/business';
import { buy } from '../../backend/history/buy';
import { bring } from '../../backend/orders/progress';
import { people } from '../../backend/people';
import { STORE_COLORS } from '../../src/design/tokens/brand';
import { expect, test } from '../app';
import { button, dollars, figure, shown } from '../finding';

test.use({ viewport: { width: 390, height: 844 } });
test.beforeEach(({ signIn }) => signIn('vendor'));

const bakeryIn = (db: Db) => db.stores.get(people.vendor.vendor_id!)!;
const confirm = (page: Page, name: string | RegExp) => page.getByRole('dialog').getByRole('button', { name }).click();

test('a store dresses its page, closes early, reopens and saves split hours', async ({ page, db, windowOf }) => {
  const bakery = bakeryIn(db);
  const toHours = () => button(page, /Horario, logo y colores/).click();
  await page.goto('/vendor/store');
  await expect(shown(page, /^Abierta$/)).toBeVisible();
  await toHours();

  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Cambiar logo').click();
  await (await chooser).setFiles('assets/icon.png');
  await expect(shown(page, 'Logo guardado')).toBeVisible();
  await button(page, 'Quitar colores').click();
  await confirm(page, 'Quitar');
  await expect(button(page, 'Quitar colores')).toBeHidden();
  const [first, second, third] = STORE_COLORS;
  for (const color of [first, second, third]) await page.getByRole('checkbox', { name: `Color ${color}` }).click();
  await button(page, 'Guardar colores').click();
  await expect(shown(page, 'Colores guardados')).toBeVisible();

  const courier = await windowOf('courier');
  await courier.goto('/courier/available');
  await expect(shown(courier, bakery.name).first()).toBeVisible();
  await button(page, 'Cerrar ahora').click();
  await confirm(page, 'Cerrar ahora');
  await expect(shown(page, 'vuelve a abrir cuando lo digas aquí')).toBeVisible();
  await expect(shown(courier, bakery.name)).toHaveCount(0);
  await expect(page.getByRole('dialog')).toBeHidden();
  await button(page, 'Volver').click();
  await expect(shown(page, /^Cerrada$/)).toBeVisible();
  // Another phone of the store opens it, and closes it again.
  const { closed_until } = bakery;
  const products = page.getByRole('tab', { name: 'Productos' });
  for (const [until, door] of [
    [null, /^Abierta$/],
    [closed_until, /^Cerrada$/],
  ] as const) {
    await products.click();
    await expect(page).toHaveURL('/vendor/products');
    bakery.closed_until = until;
    await page.getByRole('tab', { name: 'Mi tienda' }).click();
    await expect(shown(page, door)).toBeVisible();
  }
  const shop = await windowOf();
  await shop.goto(`/product/${samples.plain}`);
  await expect(shown(shop, /apenas abra/i).first()).toBeVisible();
  const storeRead = shop.waitForResponse(`**/api/stores/${bakery.slug}`);
  await shop.goto(`/store/${bakery.slug}`);
  expect(await (await storeRead).json()).toMatchObject({ colors: [first, third] });
  await expect(shop.locator(`img[src$="${bakery.logo}"]`).first()).toBeVisible();

  await toHours();
  await button(page, 'Abrir de nuevo').click();
  await expect(shown(page, 'Tu tienda está abierta')).toBeVisible();
  const monday = page.getByRole('group', { name: /lunes/i });
  await monday.getByRole('switch').click();
  await monday.getByRole('button', { name: 'Agregar otro horario' }).click();
  await monday.getByLabel('Desde').last().fill('1430');
  await monday.getByLabel('Hasta').last().fill('2000');
  await button(page, 'Guardar').click();
  await expect(shown(page, 'los dos horarios de un día no se cruzan')).toBeVisible();
  await expect(monday.locator('[aria-invalid="true"]')).toHaveCount(4);

  await monday.getByLabel('Hasta').first().click();
  await page.keyboard.type('1300');
  await page.getByRole('checkbox', { name: `Color ${third}` }).click();
  let answer!: (value?: unknown) => void;
  db.switches.set('writeVendorHours', { wait: new Promise((resolve) => (answer = resolve)), times: 1 });
  await button(page, 'Guardar').click();
  await monday.getByLabel('Hasta').last().fill('2100');
  answer();
  await expect(shown(page, 'Horario guardado')).toBeVisible();
  expect(bakery.hours.map(({ opens_at, closes_at }) => `${opens_at}-${closes_at}`)).toEqual([
    '09:00-13:00',
    '14:30-20:00',
  ]);
  expect(bakery.colors).toEqual([first]);
  await expect(monday.getByLabel('Hasta').last()).toHaveValue('21:00');

  await button(page, 'Volver').click();
  await expect(shown(page, /Hoy no abre|Hoy de .* y de /)).toBeVisible();
  await toHours();
  await expect(monday.getByLabel('Hasta').last()).toHaveValue('20:00');
});

test('a membership is declined, paid, left and kept, runs out and is paid once more', async ({ page, db }) => {
  const paid = () => chargesOf(db, bakeryIn(db)).filter(({ outcome }) => outcome === 'paid');
  await page.goto('/vendor/membership');
  await button(page, /^Hazte VIP/).click();
  await page.getByRole('radio', { name: /que rechaza/ }).click();
  await confirm(page, /^Pagar/);
  await expect(shown(page, 'El pago no se aprobó')).toBeVisible();
  await page.getByRole('radio', { name: /que aprueba/ }).click();
  await confirm(page, /^Pagar/);
  await expect(shown(page, 'VIP activa')).toBeVisible();

  await button(page, 'Dejar la VIP').click();
  await confirm(page, 'Dejar la VIP');
  await button(page, 'Seguir siendo VIP').click();
  await expect(shown(page, 'Sigues siendo VIP')).toBeVisible();

  db.clock.advance((db.plan.period_days + 1) * DAY);
  await expect(shown(page, 'Tu membresía venció')).toBeVisible();
  db.clock.advance(db.plan.grace_days * DAY);
  await expect(shown(page, 'Tu catálogo no se ve en la tienda')).toBeVisible();

  await button(page, /^Pagar/).click();
  db.switches.set('chargeVendorMembership', { lose: 'answer', times: 1 });
  db.switches.set('readVendorMembership', { lose: 'request' });
  await confirm(page, /^Pagar/);
  await expect(shown(page, 'No pudimos cambiar tu membresía')).toBeVisible();
  db.switches.clear();
  await confirm(page, /^Pagar/);
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(shown(page, 'VIP activa')).toBeVisible();
  expect(paid()).toHaveLength(2);
});

test('a settlement turns paid while it is open, and its receipt downloads', async ({ page, db }) => {
  const settlement = settlementsOf(db, bakeryIn(db).id).findLast(({ paid_at }) => !paid_at)!;
  bring(db, buy(db, people.customer, [samples.plain]), 'delivered');
  await page.goto('/vendor/settlements');
  const cents = async (label: string) => Number((await figure(page, label).innerText()).replaceAll(/\D/g, ''));
  expect(await cents('Te paga Varelo')).toBe((await cents('Al público')) - (await cents('Margen de Varelo')));
  await button(page, /Pendiente/)
    .first()
    .click();
  await expect(shown(page, 'Todavía no hay comprobante')).toBeVisible();
  await expect(figure(page, 'Neto a recibir')).toContainText(dollars(contentsOf(db, settlement).net_payable));
  await expect.poll(() => [...db.sockets.values()].some(Boolean)).toBe(true);

  paySettlement(db, settlement);
  attachReceipt(db, settlement, transferReceipt(db, settlement));
  await expect(shown(page, 'Pagado el')).toBeVisible();
  const download = page.waitForEvent('download');
  await button(page, 'Ver comprobante').click();
  const days = [settlement.period_start, settlement.period_end].map((moment) => moment.slice(0, 10));
  expect((await download).suggestedFilename()).toBe(`comprobante-${days.join('-')}.pdf`);

  await page.goto(`/vendor/settlements/${fixedId('nobody')}`);
  await expect(shown(page, 'Ese pago no existe')).toBeVisible();
});
