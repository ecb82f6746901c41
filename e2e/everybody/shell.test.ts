import type { Page } from '@playwright/test';

import { keepCart } from '../../backend/cart/cart';
import { people, type Person } from '../../backend/people';
import { expect, test } from '../app';

const tabs = (page: Page) => page.getByRole('navigation').getByRole('tab').filter({ visible: true });
const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).filter({ visible: true }).click();
const press = (page: Page, name: string) => page.getByRole('button', { name }).filter({ visible: true }).click();

/** Each with its home, its tabs and a page that it may not open. */
const ROLES: [Person, home: string, string[], foreign: string][] = [
  ['customer', '/', ['Inicio', 'Categorías', 'Carrito, 3 artículos', 'Pedidos', 'Perfil'], '/admin/areas'],
  [
    'vendor',
    '/vendor',
    ['Pedidos', 'Productos', 'Mensajes, 1 mensaje sin leer', 'Pagos', 'Mi tienda, 2 por revisar'],
    '/cart',
  ],
  ['vendorWithoutStore', '/vendor/apply', [], '/vendor'],
  ['courier', '/courier', ['Mi ruta', 'Disponibles', 'Entregados', 'Perfil'], '/'],
  ['support', '/admin', ['Panel', 'Tienda', 'Perfil'], '/admin/orders'],
];

for (const [as, home, names, foreign] of ROLES) {
  test(`${as}: another role’s page leads home, with the right tabs and counts`, async ({ page, db, signIn }) => {
    const [product] = db.products.values();
    keepCart(db, people.customer, new Map([[product!.variants[0]!.id, 3]]));

    await signIn(as);
    await page.goto(foreign);
    await expect(page).toHaveURL(home);
    for (const name of names) await expect(tabs(page).and(page.getByLabel(name, { exact: true }))).toBeVisible();
    await expect(tabs(page)).toHaveCount(names.length);
  });
}

test('tabs, back buttons, the browser’s own and a reload lead where they should', async ({ page, signIn }) => {
  await signIn('vendor');
  await page.goto('/vendor');
  await openTab(page, 'Productos');
  await openTab(page, 'Pagos');
  await openTab(page, 'Productos');
  await expect(page).toHaveURL('/vendor/products');
  await expect(page.locator('[role="tab"]:visible')).toHaveCount(5); // keys don't reach the pages behind
  await page.goBack();
  await expect(page).toHaveURL('/vendor/settlements');
  await page.goBack();
  await expect(page).toHaveURL('/vendor/products');
  await page.reload();
  await expect(tabs(page).and(page.getByLabel('Productos'))).toHaveAttribute('aria-selected', 'true');

  await page.goto('/vendor/returns/7');
  await press(page, 'Volver');
  await expect(page).toHaveURL('/vendor/returns');
  await expect(tabs(page).and(page.getByLabel('Mi tienda'))).toHaveAttribute('aria-selected', 'true');
});

test('the browser’s way back closes what is open, and only then leaves the page', async ({ page }) => {
  await page.goto('/');
  await openTab(page, 'Carrito');
  const chooser = page.getByRole('dialog');
  for (const round of ['first', 'again']) {
    await page
      .getByRole('button', { name: /^Agregar .* al carrito/ })
      .first()
      .click();
    await expect(chooser, round).toBeVisible();
    await page.goBack();
    await expect(chooser).toBeHidden();
    await expect(page).toHaveURL('/cart');
  }
  await page.goBack();
  await expect(page).toHaveURL('/');
});

test('a vendor without a store gets from the application to the profile and back', async ({ page, signIn }) => {
  await signIn('vendorWithoutStore');
  await page.goto('/vendor/apply');
  for (const path of ['/profile', '/vendor/apply', '/profile']) {
    await press(page, 'Volver');
    await expect(page).toHaveURL(path);
  }
});

test('a guest who opens an order has to sign in, and can go back', async ({ page }) => {
  await page.goto('/about');
  await page.goto('/orders/7?from=mail');
  await expect(page).toHaveURL('/sign-in?next=%2Forders%2F7');
  await page.goBack();
  await expect(page).toHaveURL('/about');
});

test('an unknown address shows a cat and links to other pages', async ({ page, signIn }) => {
  await signIn('customer');
  await page.goto('/nada/por/aqui');
  const cat = page.getByRole('img', { name: 'Un gato de la casa' });
  await expect.poll(() => cat.evaluate((one: HTMLImageElement) => one.naturalWidth)).toBeGreaterThan(0);

  await page.getByRole('link', { name: 'Mis pedidos' }).click();
  await expect(page).toHaveURL('/orders');
  await page.goBack();
  await expect(page).toHaveURL('/nada/por/aqui');

  await page.getByRole('link', { name: 'Soporte' }).click();
  await expect(page).toHaveURL(/\/messages\/.+/);
  await press(page, 'Volver');
  await press(page, 'Ir al inicio');
  await expect(page).toHaveURL('/');
});

test('a page that opens takes the keyboard focus, and going back returns it', async ({ page, signIn }) => {
  await signIn('customer');
  await page.goto('/orders');
  const order = page.getByRole('button', { name: /^Pedido #/ }).nth(4);
  await order.focus();
  await page.keyboard.press('Enter');
  await expect(page).not.toHaveURL('/orders');
  await expect(page.getByRole('main')).toBeFocused();
  await page.goBack();
  await expect(order).toBeFocused();
});

test('in the cart, Tab soon reaches the main button, and removing a product keeps the focus on the page', async ({
  page,
  db,
  signIn,
}) => {
  const [one, other] = [...db.products.values()].slice(0, 2).map(({ variants }) => variants[0]!.id);
  keepCart(db, people.customer, new Map([one!, other!].map((id) => [id, 1])));
  await signIn('customer');
  await page.goto('/cart');
  const remove = page.getByRole('button', { name: 'Quitar', exact: true });
  await expect(remove).toHaveCount(2);
  for (const _shortcut of ['favourites', 'messages', 'to the button']) await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: /^Continuar/ })).toBeFocused();
  await remove.first().focus();
  await page.keyboard.press('Enter');
  await expect(remove).toHaveCount(1);
  await expect(page.getByRole('main')).toBeFocused();
});

test('a long list scrolls back to its top on request', async ({ page }) => {
  await page.goto('/gallery?section=frame');
  await openTab(page, 'Lista');
  const first = page.getByText('Pedido 1', { exact: true });
  await first.hover();
  await page.mouse.wheel(0, 2000);
  await expect(first).not.toBeInViewport();
  await press(page, 'Arriba');
  await expect(first).toBeInViewport();
});

test('in a low window the head of a page scrolls away, but not because the keyboard came', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 560 });
  await page.goto('/product/ramo-campestre');
  const search = page.getByRole('textbox', { name: /^Busca/ });
  const name = page.getByRole('heading', { name: 'Ramo campestre' });
  await expect(search).toBeInViewport({ ratio: 1 });
  await name.hover();
  await page.mouse.wheel(0, 900);
  await expect(name).not.toBeInViewport();
  await expect(search).not.toBeInViewport();

  const upright = { width: 390, height: 844 };
  await page.setViewportSize(upright);
  await search.fill('pan');
  await page.setViewportSize({ ...upright, height: 480 });
  await expect(search).toBeInViewport({ ratio: 1 });
  await expect(search).toBeFocused();
  await expect(search).toHaveValue('pan');
});
