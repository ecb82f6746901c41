import { buy } from '../../backend/history/buy';
import { people } from '../../backend/people';
import { expect, test } from '../app';

test.describe('with motion', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('the intro plays once and then shows the home', async ({ page }) => {
    await page.goto('/');
    const intro = page.locator('[aria-label="Varelo"]:not(button)').first(); // the button is the shop's own store
    await expect(intro).toBeVisible();
    await page.getByRole('tab', { name: 'Categorías' }).click(); // possible as soon as the intro has gone
    await expect(intro).toBeHidden();
    await expect(page).toHaveURL('/categories');
  });

  test('a link to an order shows it as soon as the intro has ended', async ({ page, signIn, db }) => {
    await signIn('customer');
    const order = buy(db, people.customer, ['croissant-de-mantequilla']);
    await page.clock.install();
    await page.clock.pauseAt(Date.now() + 1000); // so that a slow machine doesn't shorten the intro
    await page.goto(`/orders/${order.id}`);
    while (!(await page.getByText(`Pedido #${order.number}`).count())) await page.clock.runFor(20);
    await page.clock.runFor(2800);
    expect(await page.locator('[aria-label="Varelo"]').count()).toBe(0);
  });
});

test('the app opens even if its fonts don’t load', async ({ page }) => {
  await page.route('**/*.woff2', (route) => route.abort());
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Perfil' })).toBeVisible();
});

test('a page that crashes offers a way home', async ({ page }) => {
  await page.goto('/gallery?section=broken');
  await page.getByRole('button', { name: 'Ir al inicio' }).click();
  await expect(page).toHaveURL('/');
  await page.getByRole('tab', { name: 'Categorías' }).click();
  await expect(page).toHaveURL('/categories');
});

test('a page opened offline says so, other pages go on working, and it opens once the network is back', async ({
  page,
  context,
}) => {
  const tab = (name: string) => page.getByRole('tab', { name });
  await page.goto('/profile');
  await page.getByRole('tab', { name: 'Oscuro' }).click();
  await context.setOffline(true);
  await tab('Pedidos').click();
  await expect(page.getByText('Sin conexión').filter({ visible: true })).toBeVisible();
  await page.getByRole('button', { name: 'Reintentar' }).click();
  await expect(page).toHaveURL('/orders');

  await tab('Perfil').click();
  await page.getByRole('button', { name: 'Iniciar sesión' }).click();
  await expect(page).toHaveURL('/sign-in');
  await expect(page.getByRole('button', { name: 'Reintentar' })).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByLabel('Correo')).toBeVisible();
});

test('a page that failed offline loads by itself once the network is back, also without the live channel', async ({
  page,
  db,
}) => {
  db.switches.set('*', { lose: 'request' });
  await page.goto('/categories');
  await expect(page.getByRole('button', { name: 'Reintentar' })).toBeVisible();
  db.switches.delete('*');
  db.switches.set('sockets', { lose: 'request' });
  await page.evaluate(() => ['offline', 'online'].forEach((event) => dispatchEvent(new Event(event))));
  await expect(page.getByRole('tab', { name: 'Tecnología' })).toBeVisible();
});

test('a page whose script a new version has replaced opens on retry', async ({ page }) => {
  await page.goto('/profile');
  await expect(page.getByText('Apariencia')).toBeVisible();
  await page.route('**/sign-in-*.js', (route) => route.fulfill({ status: 404 }));
  await page.getByRole('button', { name: 'Iniciar sesión' }).click();
  const reloaded = page.waitForEvent('load');
  await page.getByRole('button', { name: 'Reintentar' }).click();
  await reloaded;
  await page.unroute('**/sign-in-*.js');
  await expect(page.getByLabel('Correo')).toBeVisible();
});

test.describe('without data saving', () => {
  test.use({ savingData: false });

  test('the pages that this user probably opens next are prefetched, and no others', async ({ page, signIn }) => {
    await signIn('courier');
    const fetched: string[] = [];
    page.on('requestfinished', (request) => fetched.push(request.url()));
    await page.goto('/profile');
    await expect.poll(() => fetched.join(), { timeout: 30_000 }).toContain('/delivered-');
    expect(fetched.join()).not.toContain('/cart-');

    await page.route('**/*.js', (route) => route.abort());
    await page.getByRole('tab', { name: 'Disponibles' }).click();
    await expect(page).toHaveURL('/courier/available');
    await expect(page.getByText('Sin conexión')).toBeHidden();
  });
});

test('a signed-in user who starts the app without a network isn’t asked to sign in', async ({ page, signIn }) => {
  await signIn('courier');
  await page.route('**/api/**', (route) => route.abort());
  for (const path of ['/profile', '/profile/sessions']) {
    await page.goto(path);
    await expect(page.getByText('Sin conexión')).toBeVisible();
    await page.getByRole('button', { name: 'Reintentar' }).click();
    await expect(page.getByRole('button', { name: 'Iniciar sesión' })).toBeHidden();
    await expect(page).toHaveURL(path);
  }
  await page.unroute('**/api/**');
  await expect(page.getByText('Esta sesión')).toBeVisible({ timeout: 40_000 }); // the app retries by itself
});

test('a browser that blocks site data still shows the shop to a guest', async ({ page }) => {
  await page.addInitScript(() => {
    const get = () => {
      throw new DOMException('Access is denied for this document.', 'SecurityError');
    };
    for (const store of ['localStorage', 'sessionStorage']) Object.defineProperty(window, store, { get });
  });
  await page.goto('/profile');
  await expect(page.getByText('Inicia sesión para ver tu cuenta')).toBeVisible();
});
