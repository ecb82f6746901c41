import type { Page } from '@playwright/test';

import { ownStore } from '../../backend/books/terms';
import { samples } from '../../backend/catalogue/samples';
import { productsOf, insertProduct } from '../../backend/editing/products';
import { expect, test } from '../app';
import { applyCoupon, fillCart } from '../customer/buying';
import { button, shown } from '../finding';

const segment = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();
const field = (page: Page, name: string) => page.getByRole('dialog').getByRole('textbox', { name });
const save = (page: Page) => button(page, /^(Crear|Guardar)$/).click();

const PICTURE = {
  name: 'banner.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
};

test('the home stands without banners, and a new one heads it and opens its category', async ({
  page,
  db,
  signIn,
  windowOf,
}) => {
  const former = [...db.banners];
  db.banners.clear();
  const guest = await windowOf();
  await guest.route(/on_offer=true/, (route) => route.abort()); // offers would take turns in the banner's place
  await guest.goto('/');
  await expect(shown(guest, 'Compra hoy, recibe hoy').first()).toBeVisible();
  for (const [id, banner] of former) db.banners.set(id, banner);

  await signIn('merchandiser');
  await page.goto('/admin/storefront');
  await button(page, 'Nuevo banner').first().click();
  await expect(page.getByRole('tab', { name: 'Ajustes', includeHidden: true })).toHaveCount(0);
  await field(page, 'Título').fill('Pan para las fiestas');
  await segment(page, 'Una dirección');
  await field(page, 'Una dirección').fill('http://example.com');
  await save(page);
  await expect(field(page, 'Una dirección')).toHaveAttribute('aria-invalid', 'true');
  await segment(page, 'Una categoría');
  await page.getByRole('dialog').getByLabel('Una categoría').click();
  await page.getByRole('dialog').getByText('Panadería').click();
  db.switches.set('createAdminBanner', { lose: 'answer', times: 1 });
  await save(page);
  await expect(shown(page, 'Creado'), 'it is found although its answer got lost').toBeVisible();

  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Imagen').first().click();
  await (await chooser).setFiles(PICTURE);
  await expect.poll(() => [...db.banners.values()].at(-1)?.picture).toBeTruthy();
  await guest.reload();
  await shown(guest, 'Pan para las fiestas').click();
  await expect(guest).toHaveURL(/category=panaderia/);
});

test('a new coupon and a new price for shipping reach the cart', async ({ page, db, signIn, windowOf }) => {
  await signIn('admin');
  await page.goto('/admin/storefront');
  await segment(page, 'Cupones');
  await button(page, 'Nuevo cupón').click();
  await field(page, 'Código').fill('HOLA10');
  await field(page, 'Valor').fill('150');
  await save(page);
  await expect(shown(page, 'Escribe un porcentaje de 0 a 100')).toBeVisible();
  await segment(page, 'Monto fijo');
  await field(page, 'Valor').fill('1.25');
  await save(page);
  await expect(shown(page, 'Ese código ya existe')).toBeVisible();
  await field(page, 'Código').fill('FIESTA');
  await page.locator('input[type=date]').last().fill('2030-03-09');
  await save(page);
  await expect(shown(page.getByRole('main'), 'FIESTA'), 'the list tells that it was made').toBeVisible();
  await expect(shown(page, 'Hasta: 2030-03-09')).toBeVisible();

  await segment(page, 'Ajustes');
  await shown(page, '$2,50').locator('../..').getByRole('button', { name: 'Editar' }).click();
  await field(page, 'Valor').fill('1.250');
  await save(page);
  await expect(shown(page, 'Escribe el monto sin separar los miles')).toBeVisible();
  await field(page, 'Valor').fill('3,10');
  await save(page);
  await expect(shown(page, '$3,10')).toBeVisible();

  fillCart(db, { [samples.plain]: 3 });
  const lucia = await windowOf('customer');
  await lucia.goto('/cart');
  await applyCoupon(lucia, 'FIESTA');
  await expect(shown(lucia, /\$1,25/).first()).toBeVisible();
  await expect(shown(lucia, '$3,10').first()).toBeVisible();
});

test('featured products, a section, the heading and the switches reach the shop', async ({
  page,
  db,
  signIn,
  windowOf,
}) => {
  await signIn('admin');
  await page.goto('/admin/storefront');
  await segment(page, 'Destacados');
  await button(page, 'Mover abajo').first().click();
  await expect(page.getByRole('main').last()).toContainText(/Torta de chocolate.*Audífonos inalámbricos/);
  await segment(page, 'Secciones');
  await button(page, 'Nueva sección').click();
  await field(page, 'Frase de la sección').fill('Cena de fin de año');
  await page.getByRole('checkbox', { name: 'Mercado' }).click();
  await save(page);
  await expect(page.getByRole('dialog')).toBeHidden();
  await button(page, 'Editar').first().click();
  await page.getByRole('dialog').getByRole('textbox').fill('Para estas fiestas');
  await save(page);
  await expect(page.getByRole('dialog')).toBeHidden();

  const guest = await windowOf('guest', { viewport: { width: 390, height: 4000 } }); // the home draws only what is near
  await guest.goto('/');
  await expect(guest.getByRole('main').last()).toContainText(/Destacados.*Torta de chocolate.*Audífonos inalámbricos/);
  await expect(guest.getByRole('main').last()).toContainText(/Para estas fiestas.*Cena de fin de año/);
  await expect(shown(guest, 'Panadería La Espiga').first()).toBeVisible();

  await segment(page, 'Ajustes');
  db.switches.set('writeAdminSetting', { refuse: { status: 404 }, times: 1 });
  await page.getByRole('switch', { name: 'Tienda única' }).click();
  await expect(shown(page, 'Ese ajuste no se escribe desde el panel').last()).toBeInViewport();
  const turnOn = async (name: string) => {
    await Promise.all([
      page.waitForResponse((answer) => /settings\/./.test(answer.url()) && answer.request().method() !== 'OPTIONS'),
      page.getByRole('switch', { name }).click(),
    ]);
    await guest.reload();
  };
  await turnOn('Tienda única');
  await expect(shown(guest, 'Torta de chocolate').first()).toBeVisible();
  await expect(shown(guest, 'Panadería La Espiga')).toHaveCount(0);
  await turnOn('Pre-lanzamiento');
  await expect(shown(guest, /pronto/i).first()).toBeVisible();
  await expect(shown(guest, 'Torta de chocolate')).toHaveCount(0);
});

test('a product behind a hundred others is found for a banner, which goes on naming it', async ({
  page,
  db,
  signIn,
}) => {
  const [{ category_id } = { category_id: '' }] = productsOf(db, ownStore(db));
  for (let at = 0; at < 100; at++)
    insertProduct(db, ownStore(db), { name: `Aro ${at}`, slug: `aro-${at}`, category_id });
  insertProduct(db, ownStore(db), { name: 'Linterna de campamento', slug: 'linterna', category_id });
  await signIn('merchandiser');
  await page.goto('/admin/storefront');
  await button(page, 'Editar').first().click();
  await segment(page, 'Un producto');
  const target = button(page, 'Un producto');
  await target.click();
  await page.getByRole('textbox', { name: 'Buscar', exact: true }).fill('linterna');
  await page.getByRole('radio', { name: 'Linterna de campamento' }).click();
  await expect(target).toContainText('Linterna de campamento');
  await save(page);
  await expect(page.getByRole('dialog')).toBeHidden();
  await button(page, 'Editar').first().click();
  await expect(target, 'also when the form is opened anew').toContainText('Linterna de campamento');
});
