import type { Page } from '@playwright/test';

import { samples } from '../../backend/catalogue/samples';
import { accessibilityFaults } from '../accessibility';
import { expect, test } from '../app';
import { button, dollars, shown, tab } from '../finding';
import { productOf } from './buying';
import { heading, searchField } from './shopping';

test.use({ viewport: { width: 390, height: 844 } });

async function search(page: Page, text: string) {
  await searchField(page).fill(text);
  await page.keyboard.press('Enter');
}

test('a guest finds a product by a word and filters, adds two, and comes back to the list as it was', async ({
  page,
  db,
}) => {
  const { name } = productOf(db, samples.coloursWithPhotos);
  await page.goto('/');
  await searchField(page).fill(' estuche ');
  await expect(shown(page, 'Lo que encontramos para «estuche»')).toBeVisible();
  await button(page, 'Hasta $10,00').click();
  await button(page, 'Filtros (1)').click();
  await tab(page, 'Color').click();
  await button(page, 'Verde').click();
  await button(page, 'Mostrar 1 resultado').click();

  await expect(button(page, 'Filtros (2)')).toBeVisible();
  const result = shown(page, name).last();
  await result.hover();
  const place = await result.boundingBox();
  await result.click();
  await page.getByRole('radio', { name: 'Verde' }).click();
  const lastPicture = page.getByRole('img', { name: /^Imagen (\d) de \1$/ }).first(); // twice while it fades in
  await expect(lastPicture).toBeInViewport({ ratio: 0.9 });
  await button(page, 'Agregar una unidad').click();
  await button(page, /Agregar al carrito • \$17,00/).click();
  await expect(tab(page, 'Carrito')).toHaveAccessibleName(/2 artículos/);

  await button(page, 'Volver').click();
  await expect(searchField(page)).toHaveValue(' estuche ');
  await expect(button(page, 'Filtros (2)')).toBeVisible();
  await expect.poll(async () => (await result.boundingBox())?.y).toBe(place!.y);
});

test('in a wide window the search results are drawn, although the page above them gets shorter', async ({ page }) => {
  await page.setViewportSize({ width: 820, height: 1180 });
  await page.goto('/');
  await expect(heading(page, 'Todo el catálogo')).toBeAttached();
  await searchField(page).fill('estuche');
  await expect(page.locator('img:below(:text-is("Resultados"))').first()).toBeInViewport();
});

test('the same search works again from another page, and the home keeps its text when a tab leads back', async ({
  page,
}) => {
  await page.goto(`/product/${samples.plain}`);
  await expect(button(page, /Agregar al carrito/)).toBeVisible();
  for (const _ of ['once', 'again']) {
    await search(page, ' rosas ');
    await expect(shown(page, 'Lo que encontramos para «rosas»')).toBeVisible();
    await searchField(page).fill('');
    await expect(heading(page, 'Todo el catálogo')).toBeVisible();
    await page.goBack();
    await expect(button(page, /Agregar al carrito/)).toBeVisible();
    await expect(searchField(page)).toHaveValue('');
  }

  await page.goto(`/?q=${'x'.repeat(120)}&q=pan`);
  await expect(shown(page, `No encontramos nada para «${'x'.repeat(100)}»`)).toBeVisible();
  for (const _ of ['once', 'again']) {
    await tab(page, 'Categorías').click();
    await expect(heading(page, 'Recomendaciones')).toBeVisible();
    await search(page, 'espiga');
    await expect(page.getByRole('link', { name: 'Panadería La Espiga' })).toBeVisible();
    await searchField(page).fill('leche');
    await expect(shown(page, 'Lo que encontramos para «leche»')).toBeVisible();
  }
  await tab(page, 'Categorías').click();
  await expect(heading(page, 'Recomendaciones')).toBeVisible();
  await tab(page, 'Inicio').click();
  await expect(searchField(page)).toHaveValue('leche');
});

test('when the home record fails alone, one retry brings its sections back', async ({ page, db }) => {
  db.switches.set('readHome', { refuse: { status: 500 } });
  await page.goto('/');
  await expect(shown(page, 'No se pudo cargar parte de la portada')).toBeVisible();
  await expect(heading(page, 'Tiendas')).toBeVisible();
  await expect(heading(page, 'Destacados')).toBeHidden();

  db.switches.delete('readHome');
  await button(page, 'Reintentar').click();
  await expect(heading(page, 'Destacados')).toBeVisible();
  await expect(shown(page, 'No se pudo cargar parte de la portada')).toBeHidden();
  await expect.poll(() => accessibilityFaults(page), 'once its ground has its colour').toEqual([]);
});

test('without the shop’s settings the home still sells, and stays while they are asked for again', async ({
  page,
  db,
}) => {
  db.switches.set('readConfig', { refuse: { status: 500 } });
  let tries = 0;
  await page.route('**/api/config', (route) => {
    // The first request and its retry are refused; later ones get no answer.
    if (++tries <= 2) return route.continue();
  });
  await page.goto('/');
  await expect.poll(() => tries).toBeGreaterThan(2);
  await expect(heading(page, 'Destacados')).toBeVisible();
});

test('in a shop without offers the banner opens its link, unless that is unsafe', async ({ page, db }) => {
  for (const { variants } of db.products.values()) for (const variant of variants) variant.offer = null;
  const [banner] = db.banners.values();
  const opened: string[] = [];
  await page.exposeFunction('open', (address: string) => void opened.push(address));
  const press = async (target_url: string) => {
    Object.assign(banner!, { target: 'url', target_url });
    await page.goto('/');
    await page.getByRole('link', { name: banner!.title }).click();
  };

  await press('javascript:alert(1)');
  await press('/folletos/marzo.pdf');
  await expect.poll(() => opened).toEqual(['http://localhost:8000/folletos/marzo.pdf']);
  await press('/stores');
  await expect(page).toHaveURL('/stores');
});

test('before the launch the home only announces the shop', async ({ page, db }) => {
  db.shop.prelaunch = true;
  await page.goto('/');
  await expect(shown(page, 'Abrimos pronto')).toBeVisible();
  await expect(searchField(page)).toBeHidden();
  await expect(heading(page, 'Todo el catálogo')).toBeHidden();
});

test('a scrolled catalogue keeps its place for hours, and then shows today’s prices there', async ({ page, db }) => {
  const body = page.locator('[data-page-body]').filter({ visible: true });
  const price = (cents: number) => page.getByRole('img', { name: dollars(cents), exact: true });
  const repriced = (cents: number) => {
    for (const { variants } of db.products.values()) for (const variant of variants) variant.price = cents;
  };
  await page.clock.install();
  repriced(111);
  await page.goto('/');
  await expect(heading(page, 'Todo el catálogo')).toBeAttached();
  const second = page.waitForResponse(/\/api\/products\?.*page=2/);
  await expect(async () => {
    await body.evaluate((view) => (view.scrollTop += 3000));
    await Promise.race([second, page.waitForTimeout(300).then(() => Promise.reject(new Error('not yet')))]);
  }).toPass();
  await body.evaluate((view) => (view.scrollTop += 1000)); // past the section above, which gets lower when its offers end
  /** The sections above may still grow; the visible rows stay where they are. */
  const above = () => heading(page, 'Todo el catálogo').evaluate((title) => title.getBoundingClientRect().top);
  const left = await above();

  repriced(222);
  const away = async (time: string) => {
    await tab(page, 'Pedidos').click();
    await expect(page).toHaveURL('/orders');
    await page.clock.fastForward(time);
    await tab(page, 'Inicio').click();
  };
  const staysPut = () => expect.poll(async () => Math.abs((await above()) - left)).toBeLessThan(50); // a row above may still settle
  await away('10:00');
  await staysPut();
  await away('08:00:00');
  await expect(price(222).first()).toBeVisible();
  await expect(price(111)).toHaveCount(0);
  await staysPut();
});
