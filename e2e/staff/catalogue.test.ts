/*
 * Runs the staff's catalogue pages against the same backend that customers see, often with a
 * second window open as a shop. Staff actions go through the forms, and their effect is checked in
 * the backend's records, in the shop window or in both. Records taken from the backend are live
 * objects, so one that was looked up early shows later changes without another lookup. Some faults
 * are armed to strike once, so that the same button can be pressed again and succeed. The steps of
 * a test build on each other: what one creates is searched for, sold or deleted by the next.
 */
import type { Locator, Page } from '@playwright/test';
import { readSheet } from 'read-excel-file/node';

import { vatRateIds } from '../../backend/books/terms';
import { samples } from '../../backend/catalogue/samples';
import type { Db } from '../../backend/db';
import { ownSamples } from '../../backend/history/warehouse';
import { people } from '../../backend/people';
import { accessibilityFaults } from '../accessibility';
import { expect, test } from '../app';
import { landedOrder, productOf, watchOrders } from '../customer/buying';
import { button, dialog, field, shown } from '../finding';
import { downloaded, filled, pick, type Rows, shirtIn } from '../vendor/editing';

const PHONE = { viewport: { width: 390, height: 844 } };

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const categoryOf = (db: Db, slug: string) => [...db.categories.values()].find((one) => one.slug === slug);

/**
 * The options are looked up on the whole page, because the picker opens outside the form that
 * holds its button.
 */
async function choose(form: Locator, label: string, name: string) {
  await button(form, label).click();
  await form.page().getByRole('radio', { name }).click();
}

/**
 * Leaves the cost field alone when none is given, which lets a test see what happens to the known
 * cost.
 */
async function bookIn(page: Page, opener: Locator, units: string, cost?: string) {
  await opener.click();
  const form = dialog(page, 'Registrar entrada');
  await field(form, 'Proveedor').fill('Textiles Otavalo');
  await field(form, 'Cantidad').fill(units);
  if (cost) await field(form, 'Costo unitario').fill(cost);
  await button(form, 'Guardar').click();
  await expect(form).toBeHidden();
}

test('a category and a product are made and stocked, and a customer buys it', async ({
  page,
  db,
  signIn,
  windowOf,
}) => {
  // Gives this long chain of steps three times the usual timeout.
  test.slow();
  await signIn('admin');

  await test.step('the category', async () => {
    await page.goto('/admin/categories');
    await button(page, 'Nueva categoría').click();
    const form = dialog(page, 'Nueva categoría');
    await field(form, 'Nombre').fill('Recuerdos');
    // An identifier that is taken is refused with a message, and one with a capital and a trailing
    // space is marked as invalid. The form stays open both times, so only the field has to be
    // corrected.
    await field(form, 'Identificador').fill('Hogar');
    await button(form, 'Crear').click();
    await expect(form.getByText('Ese identificador ya está en uso')).toBeVisible();
    await field(form, 'Identificador').fill('Recuerdos ');
    await button(form, 'Crear').click();
    await expect(field(form, 'Identificador')).toHaveAttribute('aria-invalid', 'true');
    await field(form, 'Identificador').fill('recuerdos');
    await button(form, 'Crear').click();
    await expect(form).toBeHidden();
    // Neither the margin nor the tax rate was typed, so these are the values a new category starts
    // with.
    expect(categoryOf(db, 'recuerdos')).toMatchObject({
      name: 'Recuerdos',
      margin: 10,
      vat_rate_id: vatRateIds.standard,
    });
    // Capitals and part of the name are enough to find it, and its button carries the category
    // over into the product list's address.
    await field(page, 'Buscar categoría…').fill('RECU');
    await button(page, 'Ver productos').click();
    await expect(page).toHaveURL('/admin/products?category=recuerdos');
  });

  await test.step('the product, whose rate is refused once', async () => {
    await button(page, 'Nuevo producto').click();
    const form = dialog(page, 'Nuevo producto');
    await field(form, 'Nombre').fill('Camiseta de Zoro');
    await field(form, 'Identificador').fill('camiseta-de-zoro');
    await choose(form, 'Categoría', 'Recuerdos');
    await choose(form, 'Tarifa de IVA', 'Exento de IVA');
    // The tax rate goes to the backend by a call of its own, which fails once. The form has to
    // stay open with its error, and a second press has to finish the product.
    db.switches.set('taxAdminProduct', { refuse: { status: 503 }, times: 1 });
    await button(form, 'Crear').click();
    await expect(form.getByText('Algo salió mal')).toBeVisible();
    await button(form, 'Crear').click();
    await expect(page).toHaveURL(`/admin/products/${productOf(db, 'camiseta-de-zoro').id}`);
  });
  // Can only be looked up now that the product exists. The object is used again below to read the
  // stock and cost that are booked later.
  const shirt = productOf(db, 'camiseta-de-zoro');
  // A new product is not on sale yet, and it has the chosen exemption and not the standard rate of
  // its category.
  expect(shirt).toMatchObject({ active: false, vat_rate_id: vatRateIds.exempt });

  await test.step('a photo and a variant', async () => {
    await pick(button(page, 'Agregar foto'), shirtIn('#d0453f'));
    await expect(shown(page, /^Portada$/)).toBeVisible();
    await button(page, 'Nueva variante').click();
    const form = dialog(page, 'Nueva variante');
    await field(form, 'Nombre').fill('Talla única');
    // An empty price is treated like zero and refused.
    await button(form, 'Crear').click();
    await expect(form.getByText('El precio debe ser mayor que cero')).toBeVisible();
    await field(form, 'Precio').fill('12');
    // Borrows the SKU of another product to provoke the refusal.
    await field(form, 'SKU').fill(productOf(db, ownSamples.withALongLedger).variants[0]!.sku!);
    await button(form, 'Crear').click();
    await expect(form.getByText('Ese SKU ya está en uso')).toBeVisible();
    await field(form, 'SKU').fill('ZORO-1');
    await button(form, 'Crear').click();
    // The typed "12" is shown with two decimals. The pattern allows for a space after the dollar
    // sign, which may be a non-breaking one.
    await expect(shown(page, /ZORO-1 • \$\s?12,00/)).toBeVisible();
  });

  await test.step('on sale', async () => {
    await page.goBack();
    await page.getByRole('switch', { name: 'No visible' }).click();
    // The switch changes its name with its state. Without the exact match, "Visible" would also be
    // found in "No visible".
    await expect(page.getByRole('switch', { name: 'Visible', exact: true })).toBeChecked();
    await page.reload();
    // The filter by category has survived the reload, and pressing its label removes it from the
    // address.
    await page.getByRole('button', { name: 'Categoría: Recuerdos' }).click();
    await expect(page).toHaveURL('/admin/products');
    await page.goto('/admin/stock');
    await field(page, 'Buscar variante…').fill('zoro-1');
    await expect(button(page, 'Registrar entrada')).toHaveCount(1);
    // The letter in "8x" is dropped, and "4,5" with a decimal comma is stored as 450 cents.
    await bookIn(page, button(page, 'Registrar entrada'), '8x', '4,5');
    expect(shirt.variants).toMatchObject([{ stock: 8, cost: 450 }]);
  });

  await test.step('a customer', async () => {
    // With the old cart gone, a size of one can only mean the shirt.
    db.carts.delete(people.customer.id);
    // Watching has to begin before the order is placed, since the result is needed to recognise
    // that order at the end.
    const placed = watchOrders(db);
    const shop = await windowOf('customer', PHONE);
    await shop.goto('/?q=camiseta zoro');
    await shop.getByText(shirt.name).first().click();
    await expect(shop).toHaveURL('/product/camiseta-de-zoro');
    await shop.getByRole('button', { name: /^Agregar al carrito/ }).click();
    // Waits until the backend has the item, because going to the checkout at once could cut off
    // the request that adds it.
    await expect.poll(() => db.carts.get(people.customer.id)?.size).toBe(1);
    await shop.goto('/checkout');
    await button(shop, /^Confirmar pedido/).click();
    await landedOrder(shop, placed);
  });

  await tab(page, 'Todas las variantes').click();
  await field(page, 'Buscar por producto…').fill('zoro');
  await page.getByRole('button', { name: shirt.name }).click();
  // Eight came in and one was sold, which leaves 7. The sale stands above the delivery because the
  // latest movement comes first.
  await expect(dialog(page, shirt.name)).toContainText(
    /7 de 2.*Venta.*1.*Entrada.*Textiles Otavalo.*Por Andrea Salas.*\+8/,
  );
});

test('a sold-out variant is stocked from its history, which stays open', async ({ page, db, signIn, windowOf }) => {
  const band = productOf(db, samples.soldOutOfOurOwn);
  // Sets the cost on the backend's own variant and returns that same object, so its later state
  // can be read from it.
  const variant = Object.assign(band.variants[0]!, { cost: 300 });
  // The customer must already be waiting when the shop page loads, or it would not show the bell
  // as rung.
  db.stockAlerts.set(people.customer.id, new Set([variant.id]));
  const shop = await windowOf('customer', PHONE);
  await shop.goto(`/product/${band.slug}`);
  const bell = shown(shop, 'Te avisaremos cuando vuelva');
  await expect(bell).toBeVisible();

  await signIn('admin');
  await page.goto('/admin/stock');
  await page.getByRole('button', { name: band.name }).click();
  const history = dialog(page, band.name);
  await expect(history.getByText('Esta variante todavía no tiene movimientos.')).toBeVisible();
  await bookIn(page, button(history, 'Registrar entrada'), '5');
  // A delivery without a cost must keep the known one and not reset it to zero.
  expect(variant.cost, 'nobody typed another').toBe(300);
  await expect(history.getByText('5 de 3')).toBeVisible();
  await expect(history.getByText('+5')).toBeVisible();
  // The shop window is not reloaded: the news of the stock has to reach the open page by itself.
  await expect(bell).toHaveCount(0);

  await button(history, 'Ajustar stock').click();
  const form = dialog(page, 'Ajustar stock');
  // The form starts out taking units away, and 5 minus 6 would be -1. Switching to "Entran" keeps
  // the number and the reason, so the same 6 is added and makes 11.
  await field(form, 'Movimiento').fill('6');
  await field(form, 'Motivo').fill('Se mojaron');
  await button(form, 'Guardar').click();
  await expect(form.getByText('El ajuste dejaría el stock en negativo')).toBeVisible();
  await form.getByRole('tab', { name: 'Entran' }).click();
  await button(form, 'Guardar').click();
  await expect(history.getByText('11 de 3')).toBeVisible();

  await button(history, 'Ajustar stock').click();
  // A newly opened form starts at 1 and takes away again, without remembering the 6 or the
  // direction used before. That turns 11 into 10.
  await expect(field(form, 'Movimiento')).toHaveValue('1');
  await field(form, 'Motivo').fill('Se mojó');
  await button(form, 'Guardar').click();
  await expect(history.getByText('10 de 3')).toBeVisible();
  await button(history, 'Cerrar').click();
  await expect(history).toBeHidden();
  // The variant leaves the list now that it is well stocked, but its history stayed open until it
  // was closed by hand.
  await expect(page.getByRole('button', { name: band.name })).toHaveCount(0);
});

test('a cut price is struck through in the shop until its offer ends', async ({ page, db, signIn, windowOf }) => {
  const cable = productOf(db, ownSamples.withALongLedger);
  await signIn('admin');
  await page.goto('/admin/offers');
  await expect(page.getByText('La maneja su tienda').first()).toBeVisible();
  await tab(page, 'Varelo').click();
  await field(page, 'Buscar producto de Varelo…').fill('cable 1 metro');
  await expect(button(page, 'Poner en oferta')).toHaveCount(1);
  await button(page, 'Poner en oferta').click();
  const form = dialog(page, 'Poner en oferta');
  // The price is 5,40 already, so "5,4" is the same amount and no offer.
  await field(form, 'Precio de oferta').fill('5,4');
  await page.keyboard.press('Enter');
  await expect(form.getByText('Escribe un precio distinto al actual')).toBeVisible();
  // Half of 5,40, hence the 50 percent that customers are told.
  await field(form, 'Precio de oferta').fill('2,7');
  await expect(form.getByText(/Los clientes verán -50/)).toBeVisible();
  await button(form, 'Poner en oferta').click();
  await expect(button(page, 'Cambiar precio')).toBeVisible();

  const shop = await windowOf('guest', PHONE);
  await shop.goto(`/product/${cable.slug}`);
  await expect(shown(shop, '-50%').first()).toBeVisible();
  await expect(shown(shop, '$5,40').first()).toBeVisible();

  await button(page, 'Terminar oferta').click();
  await button(dialog(page, '¿Terminar la oferta?'), 'Terminar oferta').click();
  await expect(page.getByText('Oferta terminada')).toBeVisible();
  // Ending the offer has to bring back the old price of 540 cents and leave no trace of the
  // reduced one.
  expect(cable.variants[0]).toMatchObject({ price: 540, offer: null });

  const mouse = productOf(db, ownSamples.repricedYesterday);
  await field(page, 'Buscar producto de Varelo…').fill(mouse.name);
  await expect(page.getByText(mouse.name)).toBeVisible();
  await button(page, 'Poner en oferta').click();
  // The dialog's locator is evaluated anew at each use, so the one from the cable also finds this
  // product's dialog.
  await expect(form.getByText(/Como cambió hace poco/)).toBeVisible();
  await field(form, 'Precio de oferta').fill('20');
  // After a recent change the new amount is saved as the ordinary price: 20 is stored as 2000
  // cents with no offer beside it.
  await button(form, 'Guardar').click();
  await expect(form).toBeHidden();
  expect(mouse.variants[0]).toMatchObject({ price: 2000, offer: null });
});

test('templates load whole or not at all, and only an empty category can be deleted', async ({ page, db, signIn }) => {
  // Uploads the same rows twice under the headings of the downloaded template, first with one bad
  // value and then corrected. The rows come from a function, so that both versions differ in that
  // value alone.
  const load = async (title: string, rows: (bad: boolean) => Rows, refusal: RegExp) => {
    await button(page, 'Cargar Excel').click();
    const modal = dialog(page, title);
    const [heads] = (await readSheet(await downloaded(button(modal, 'Descargar plantilla')))) as Rows;
    // Counts categories and products together, so the same check serves both templates. A partly
    // loaded file would raise the sum.
    const before = db.categories.size + db.products.size;
    await pick(button(modal, 'Subir archivo'), await filled([heads!, ...rows(true)]));
    await expect(modal.getByText(refusal)).toBeVisible();
    expect(db.categories.size + db.products.size).toBe(before);
    await pick(button(modal, 'Subir archivo'), await filled([heads!, ...rows(false)]));
    await expect(modal).toBeHidden();
  };
  const askToDelete = async (search: string) => {
    await field(page, 'Buscar categoría…').fill(search);
    // Restricted to the main part of the page, so that the button of the same name in the dialog
    // isn't meant.
    await button(page.getByRole('main'), 'Eliminar').click();
    return dialog(page, 'Eliminar categoría');
  };

  await signIn('admin');
  await page.goto('/admin/categories');
  // The headings are row 1, Jardín is row 2 and Música row 3, where a commission of 101 is
  // refused. The good row before it must not be stored either.
  await load(
    'Cargar categorías desde Excel',
    (bad) => [
      ['Jardín', 'jardin', 12.5, 3, true],
      ['Música', 'musica', bad ? 101 : 8, 4, false],
    ],
    /3.*commission_pct/,
  );
  await expect(page.getByText('Listo: se cargaron 2 categorías.')).toBeVisible();

  await page.goto('/admin/products?category=jardin');
  // Relies on the category "jardin" from the first file. The only row below the headings is row 2,
  // and its cost is a word where a number belongs.
  await load(
    'Cargar productos desde Excel',
    (bad) => [['Regadera', 'regadera', null, 'jardin', 'Verde', null, 9, bad ? 'mucho' : 5, 2, 7, true]],
    /2.*cost/,
  );
  await expect(page.getByRole('button', { name: /Regadera.*7\sunidades/ })).toBeVisible();

  await page.goto('/admin/categories');
  await tab(page, 'Lista').click();
  // The watering can was loaded into this category, so the dialog may only explain and must not
  // offer to delete.
  const blocked = await askToDelete('jardin');
  await expect(blocked.getByText('No se puede eliminar: todavía tiene productos')).toBeVisible();
  await expect(button(blocked, 'Eliminar')).toHaveCount(0);
  await button(blocked, 'Cerrar').click();
  // No product was put into this category, so it can go.
  await button(await askToDelete('musica'), 'Eliminar').click();
  await expect(page.getByText('Eliminado', { exact: true })).toBeVisible();
  expect(categoryOf(db, 'musica')).toBeUndefined();
});

test("a hidden review leaves its product's page", async ({ page, db, signIn, windowOf }) => {
  const charger = productOf(db, ownSamples.withHiddenReviews);
  const insult = charger.reviews[0]!;
  // Makes the review visible and the newest, so that it comes first both in the shop and in the
  // staff's list.
  Object.assign(insult, { hidden_at: null, created_at: db.clock.text() });
  const shop = await windowOf('guest', PHONE);
  await shop.goto(`/product/${charger.slug}?reviews=1`);
  await expect(shop.getByText(insult.comment!)).toBeVisible();

  await signIn('admin');
  await page.goto('/admin/reviews');
  await tab(page, 'Visibles').click();
  // After the refusal the review must still be in its place, because the next press takes the
  // first button again.
  db.switches.set('setAdminReviewVisibility', { refuse: { status: 403 }, times: 1 });
  await button(page, 'Ocultar').first().click();
  await expect(page.getByText('No se pudo cambiar la reseña.')).toBeVisible();
  await button(page, 'Ocultar').first().click();
  await expect(page.getByText(insult.comment!)).toBeHidden();
  await tab(page, 'Ocultas').click();
  await expect(page.getByText(insult.comment!)).toBeVisible();

  await shop.reload();
  // Another review that is still visible has to appear first. Otherwise the count of zero below
  // could also come from a page that hasn't loaded yet.
  await expect(
    shop.getByText(charger.reviews.find((one) => !one.hidden_at && one.comment)!.comment!).first(),
  ).toBeVisible();
  await expect(shop.getByText(insult.comment!)).toHaveCount(0);
});

test('an account that may only read sees badges and no buttons', async ({ page, signIn }) => {
  await signIn('catalogueReader');
  // The text beside each path shows that the page has its data, without which the absence of
  // buttons would prove nothing.
  for (const [path, shows] of [
    ['categories', 'No visible'],
    ['products?category=hogar', 'No visible'],
    ['offers', 'La maneja su tienda'],
    ['stock', '0 de 3'],
  ] as const) {
    await page.goto(`/admin/${path}`);
    await expect(page.getByText(shows).first()).toBeVisible();
    // Matches by the start of the name, so "Nuev" covers both "Nuevo producto" and "Nueva
    // categoría".
    await expect(button(page, /^(Editar|Eliminar|Nuev|Cargar|Cambiar|Terminar|Poner|Registrar|Ajustar)/)).toHaveCount(
      0,
    );
    await expect(page.getByRole('switch')).toHaveCount(0);
    expect(await accessibilityFaults(page)).toEqual([]);
  }
});
