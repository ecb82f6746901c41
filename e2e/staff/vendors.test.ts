import { chargesOf } from '../../backend/books/memberships';
import { invoiceOf } from '../../backend/books/vouchers';
import { samples } from '../../backend/catalogue/samples';
import type { Db } from '../../backend/db';
import { fixedId } from '../../backend/fixedId';
import { applicants } from '../../backend/history/applicants';
import { buy } from '../../backend/history/buy';
import { sellers } from '../../backend/history/town';
import { people } from '../../backend/people';
import { expect, test } from '../app';
import { button, inDialog } from '../finding';

const marginOfAnOrder = (db: Db) => buy(db, people.customer, [samples.plain]).parts[0]!.items[0]!.margin;

test('a business is checked, renamed and let in; its orders follow its terms, and suspended it leaves the shop', async ({
  page,
  db,
  signIn,
  windowOf,
}) => {
  await signIn('admin');
  await page.goto('/admin/vendors');
  await page.getByLabel('Buscar por nombre o RUC').fill(db.stores.get(applicants.complete)!.ruc!);
  await page.getByRole('button', { name: 'Quesos del Cerro' }).click();
  await button(page, 'Usar «Lácteos Illescas»').click();
  await expect(page.getByText('El nombre del proveedor coincide con el registro del SRI.')).toBeVisible();
  const paper = page.waitForEvent('download');
  await page.getByRole('button', { name: /^Cédula/ }).click();
  expect((await paper).suggestedFilename()).toMatch(/^C.+dula-quesos-del-cerro\.pdf$/);

  await button(page, 'Rechazar').click();
  await inDialog(page, 'Rechazar').click();
  await expect(page.getByRole('dialog').getByText('Falta el motivo o el punto de retiro')).toBeVisible();
  await inDialog(page, 'Volver').click();
  await page.getByLabel('Margen de Varelo').fill('150');
  await page.mouse.wheel(0, -3000);
  await button(page, 'Aprobar').click();
  await expect(page.getByText('Escribe un porcentaje de 0 a 100')).toBeInViewport();
  await page.getByLabel('Margen de Varelo').fill('17,5');
  await button(page, 'Aprobar').click();
  await expect(page.getByText('Lácteos Illescas quedó aprobado')).toBeVisible();
  const bread = db.products.get(fixedId(samples.plain))!;
  bread.vendor_id = applicants.complete;
  expect(marginOfAnOrder(db)).toBe(17.5);

  await page.getByLabel('Margen propio').fill('101');
  await button(page, 'Guardar margen').click();
  await expect(page.getByText('Escribe un porcentaje de 0 a 100')).toBeVisible();
  await page.getByLabel('Margen propio').fill('');
  await button(page, 'Guardar margen').click();
  await expect(page.getByText('Cada producto con el margen de su categoría.')).toBeVisible();

  db.switches.set('giveAdminVendorMembership', { lose: 'answer', times: 1 });
  await button(page, 'Regalar un periodo').click();
  await inDialog(page, 'Regalar un periodo').click();
  await expect(page.getByText('Periodo regalado a Lácteos Illescas')).toBeVisible();
  await expect(page.getByText('Regalado por Varelo')).toBeVisible();
  expect(marginOfAnOrder(db)).toBe(0);
  await button(page, 'Terminar la VIP').click();
  await inDialog(page, 'Terminar la VIP').click();
  await expect(page.getByText('Con margen por venta')).toBeVisible();
  expect(marginOfAnOrder(db)).toBe(db.categories.get(bread.category_id)!.margin);

  const shop = await windowOf();
  await shop.goto(`/product/${samples.plain}`);
  await expect(shop.getByText('Lácteos Illescas').first()).toBeVisible();
  await page.getByLabel('Motivo').fill('No atiende sus pedidos');
  await button(page, 'Suspender').click();
  await inDialog(page, 'Suspender').click();
  await expect(button(page, 'Reactivar')).toBeVisible();
  await button(page, 'Regalar un periodo').click();
  await inDialog(page, 'Regalar un periodo').click();
  await expect(page.getByText('Regalado por Varelo')).toHaveCount(2);
  const read = shop.waitForResponse(new RegExp(`/api/.*${samples.plain}$`));
  await shop.reload();
  expect((await read).status()).toBe(404);
});

test('the plan gets a new price, and a fee its invoice; what is typed outlives a failed read', async ({
  page,
  db,
  signIn,
}) => {
  const pharmacy = db.stores.get(sellers.pharmacy)!;
  const [invoiced, owing] = chargesOf(db, pharmacy);
  db.invoicing.mode = 'off';
  await signIn('admin');
  await page.goto('/admin/vendors');
  await button(page, 'Cambiar precio').click();
  await page.getByLabel('Precio de cada periodo').fill('25,505');
  await inDialog(page, 'Guardar').click();
  await expect(page.getByText('Escribe el monto sin separar los miles')).toBeVisible();
  await page.getByLabel('Precio de cada periodo').fill('25,50');
  await inDialog(page, 'Guardar').click();
  await expect(page.getByText('$25,50 cada 30 días')).toBeVisible();

  await page.getByRole('button', { name: pharmacy.name }).click();
  const number = page.getByLabel('Número de factura', { exact: true });
  await number.fill('001-9');
  await button(page, 'Registrar factura').click();
  await expect(page.getByText('El formato es 001-002-000000000')).toBeVisible();
  await number.fill(invoiceOf(db, invoiced!)!.number);
  await button(page, 'Registrar factura').click();
  await expect(page.getByText('Ese número de factura ya está registrado')).toBeVisible();

  await number.fill(' 009-009-000000042 ');
  db.switches.set('readAdminVendorMembership', { refuse: { status: 500 } });
  await button(page, 'Guardar margen').click();
  await expect(page.getByText('No se pudo cargar la membresía.')).toBeVisible();
  db.switches.clear();
  await button(page, 'Reintentar').click();
  await button(page, 'Registrar factura').click();
  await expect(number).toHaveCount(0);
  expect(owing!.invoice_by_hand).toBe('009-009-000000042');
});

test('only who may is offered an action', async ({ page, db, signIn, windowOf }) => {
  const pharmacy = `/admin/vendors/${sellers.pharmacy}`;
  const unpaid = [...db.settlements.values()].find(({ paid_at }) => !paid_at)!;
  const requested = [...db.returns.values()].find(({ status }) => status === 'requested')!;
  const actions = /Aprobar|Rechazar$|Suspender|Usar «|Guardar|Regalar|Terminar|Emitir|Cambiar|Cerrar|Marcar|Adjuntar/;
  await signIn('auditor');
  for (const [path, ...texts] of [
    ['/admin/vendors', 'días de gracia'],
    [`/admin/vendors/${applicants.doubtful}`, 'contribuyente fantasma'],
    [pharmacy, 'VIP activa', 'Factura • Del'],
    [`/admin/settlements/pending/${sellers.bakery}`, 'Pedidos sin pagar'],
    [`/admin/settlements/${unpaid.id}`, 'Todavía no hay comprobante'],
    [`/admin/returns/${requested.id}`, 'Lo que se devuelve'],
  ]) {
    await page.goto(path!);
    for (const text of texts) await expect(page.getByText(text)).toBeVisible();
    await expect(
      page.getByRole('button', { name: actions }).or(page.getByRole('textbox', { name: /Mo|Ma/ })),
    ).toHaveCount(0);
  }

  const invoicer = await windowOf('invoicerWithoutTheDesk');
  await invoicer.goto(pharmacy);
  await expect(invoicer.getByText('VIP activa')).toBeVisible();
  await expect(invoicer.getByText('Factura • Del')).toHaveCount(0);

  const admin = await windowOf('admin');
  await admin.goto(pharmacy);
  await button(admin, 'Emitir factura electrónica').click();
  await expect(admin.getByText('Factura emitida')).toBeVisible();
  const voucher = invoiceOf(db, chargesOf(db, db.stores.get(sellers.pharmacy)).at(-1)!)!;
  await admin.getByText(voucher.number).click();
  await expect(admin).toHaveURL(`/admin/invoices/${voucher.id}`);
});
