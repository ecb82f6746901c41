import type { Page } from '@playwright/test';

import { cashDay, cashHeld } from '../../backend/books/cash';
import { reportPosition } from '../../backend/books/routes';
import { samples } from '../../backend/catalogue/samples';
import { MINUTE } from '../../backend/clock';
import { drawFace } from '../../backend/couriers/face';
import { buy } from '../../backend/history/buy';
import { UNINVOICED_ORDER } from '../../backend/history/invoicing';
import { shopper } from '../../backend/history/town';
import { claimReasons, openClaim } from '../../backend/orders/claims';
import { totalsOf } from '../../backend/orders/order';
import { bring, failDelivery } from '../../backend/orders/progress';
import { people } from '../../backend/people';
import { todayOf } from '../../backend/zone';
import { expect, test } from '../app';
import { dollars, figure } from '../finding';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();

test('staff filter for a failed delivery and send it out again, and the customer sees it', async ({
  page,
  db,
  signIn,
  windowOf,
}) => {
  const order = buy(db, people.customer, [samples.plain], { coupon: 'HOLA10' });
  bring(db, order, 'picked_up');
  failDelivery(db, order, 'No tiene la clave');
  const customer = await windowOf('customer');
  await customer.goto(`/orders/${order.id}`);
  await expect(shown(customer, 'No tiene la clave')).toBeVisible();

  await signIn('admin');
  await page.goto('/admin/orders');
  await button(page, 'Filtros').click();
  await page.getByRole('dialog').getByText('Todos los estados').first().click();
  await page.getByText('No se pudo entregar').last().click();
  await button(page, /^Ver \d pedidos$/).click();
  await shown(page, `Pedido #${order.number}`).click();

  await expect(figure(page, 'Total')).toContainText(dollars(totalsOf(order).total));
  await button(page, 'Enviar otra vez').click();
  const dialog = page.getByRole('dialog');
  const confirm = dialog.getByRole('button', { name: 'Enviar otra vez' });
  await confirm.click();
  await expect(dialog.getByText('Requerido')).toHaveCount(2);
  await expect(dialog.getByText('Requerido').last()).toBeInViewport();
  await dialog.getByRole('radio', { disabled: false }).last().click();
  await dialog.getByLabel('Quién lo pidió y por qué').fill('x'.repeat(281));
  await confirm.click();
  await expect(dialog.getByText('Máximo 280 caracteres')).toBeVisible();
  await dialog.getByLabel('Quién lo pidió y por qué').fill(' Llamó la clienta ');
  await confirm.click();
  await expect(dialog).toBeHidden();
  await expect(shown(page, 'Llamó la clienta')).toBeVisible();
  await expect(customer.getByText('No tiene la clave')).toBeHidden();
});

test('staff cancel and refund a part of a card order, and read-only staff see it; invoices are issued or recorded', async ({
  page,
  db,
  signIn,
  windowOf,
}) => {
  const order = buy(db, people.customer, [samples.plain, shopper(db)('market').slug], { pays: 'card' });
  const reader = await windowOf('warehouse');
  await reader.goto(`/admin/orders/${order.id}`);
  await signIn('admin');
  await page.goto(`/admin/orders/${order.id}`);
  await button(page, 'Cancelar esta tienda').click();
  await shown(page, 'Me equivoqué de producto').click();
  await page.getByLabel('Nota para el historial').fill('Lo pidió por chat');
  await page.getByRole('dialog').getByRole('button', { name: 'Cancelar esta tienda' }).click();
  await expect(shown(page, /^Parte de .+ cancelada$/)).toBeVisible();
  await expect(shown(reader, /^Pendiente$/)).toBeVisible();
  await expect(reader.getByRole('button', { name: /Cancelar|Mover|Registrar/ })).toHaveCount(0);
  const [refund] = order.refunds;
  await expect(figure(page, refund!.reason)).toContainText(dollars(refund!.amount));
  await page.getByLabel('Referencia de la transferencia').fill('TRF-1');
  await button(page, 'Registrar reembolso').click();
  await expect(shown(reader, 'Referencia de la transferencia • TRF-1')).toBeVisible();

  await page.goto(`/admin/orders/${UNINVOICED_ORDER}`);
  await button(page, 'Emitir factura electrónica').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Emitir factura electrónica' }).click();
  await expect(shown(page, 'Factura emitida')).toBeVisible();
  await expect(button(page, 'Emitir factura electrónica')).toBeHidden();

  db.invoicing.mode = 'off';
  bring(db, order, 'delivered');
  await page.goto(`/admin/orders/${order.id}`);
  const number = page.getByPlaceholder('001-002-000012345');
  await number.fill('001-002-1');
  await button(page, 'Registrar factura').click();
  await expect(shown(page, 'El formato es 001-002-000000000')).toBeVisible();
  await number.fill(' 009-009-000000001 ');
  await button(page, 'Registrar factura').click();
  await expect(shown(page, 'N.º 009-009-000000001')).toBeVisible();
});

test('staff follow a route, receive its cash, and take a claim from request to refund', async ({
  page,
  db,
  signIn,
  windowOf,
}) => {
  const courier = people.refusedCourier;
  const order = buy(db, people.customer, [samples.plain]);
  drawFace(db, courier);
  bring(db, order, 'picked_up', courier);
  await page.clock.install();
  await signIn('admin');
  await page.goto('/admin/routes');
  const card = page.getByLabel(courier.full_name);
  await expect(card).toContainText('Sin señal de ubicación');
  await expect.poll(() => db.sockets.size).toBe(1);
  reportPosition(db, courier, order.address!);
  await expect(card).toContainText('Última ubicación hace un momento');
  await page.clock.fastForward(11 * MINUTE);
  await expect(card).toContainText('Última ubicación hace 11 minutos');
  bring(db, order, 'delivered', courier);
  await page.getByRole('tab', { name: 'Historial' }).click();
  await shown(page, courier.full_name).click();
  await expect(shown(page, 'Las paradas en el orden en que se hicieron')).toBeVisible();

  const board = await windowOf('admin');
  await board.goto('/admin/today');
  const held = () => shown(board, dollars(cashHeld(db)));
  await expect(held()).toBeVisible();
  await page.goto('/admin/cash');
  await expect(figure(page, 'Efectivo por recibir')).toContainText(dollars(cashDay(db, todayOf(db)).to_receive));
  await expect(shown(page, `Efectivo ${dollars(cashHeld(db, courier))}`)).toBeVisible();
  await button(page, 'Recibí el efectivo').click();
  await expect(shown(page, `Recibiste el efectivo de ${courier.full_name}`)).toBeVisible();
  expect(cashHeld(db, courier)).toBe(0);
  await expect(held()).toBeVisible();

  const [part] = order.parts;
  const items = [{ order_item_id: part!.items[0]!.id, quantity: 1 }];
  const claim = openClaim(db, people.customer, { suborder_id: part!.id, reason_id: claimReasons[0]!.reason_id, items });
  await page.goto('/admin/returns');
  await shown(page, `Pedido #${order.number}`).click();
  await button(page, 'Rechazar').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Rechazar' }).click();
  await expect(shown(page, 'Escribe el motivo del rechazo.')).toBeVisible();
  await button(page, 'Volver').click();
  await button(page, 'Aprobar').click();
  await button(page, 'Marcar como recibida').click();
  await page.getByLabel('Monto del reembolso').fill('9999');
  await button(page, 'Registrar reembolso').click();
  await page.getByLabel('Monto del reembolso').fill('0,1');
  await button(page, 'Registrar reembolso').click();
  await expect(shown(page, 'Reembolsada')).toBeVisible();
  expect(claim.refund).toBe(10);
});
