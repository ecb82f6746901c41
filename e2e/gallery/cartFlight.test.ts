import type { Page } from '@playwright/test';

import { expect, test } from '../app';

test.use({ hasty: true }); // a clock that ran ahead at a press would land what is still flying

const cart = (page: Page) => page.getByRole('button', { name: /artículos?$/ });
const add = (page: Page, good: number) => page.getByRole('button', { name: 'Agregar' }).nth(good).click();

/** Adds one of the goods while the clock stands still, and comes back when its picture has set off. */
async function launch(page: Page, good: number, picture: string) {
  await add(page, good);
  await page.clock.runFor(50);
  await expect(page.locator(`img[src*="${picture}"]`)).toHaveCount(2);
}

test.beforeEach(async ({ page }) => {
  await page.clock.install();
  await page.goto('/gallery?section=cart');
  await expect(page.getByRole('button', { name: 'Agregar' }).first()).toBeVisible();
  await page.emulateMedia({ reducedMotion: 'no-preference' }); // the app has started without its intro
  await add(page, 0);
  await expect(cart(page)).toHaveAccessibleName('1 artículo');
  await page.clock.pauseAt(Date.now() + 60_000);
});

test('the cart counts what is added once its picture has landed', async ({ page }) => {
  await launch(page, 0, 'croissant');
  await page.clock.runFor(500);
  await expect(cart(page)).toHaveAccessibleName('1 artículo');
  await page.clock.resume();
  await expect(cart(page)).toHaveAccessibleName('2 artículos');
  await expect(cart(page)).toContainText('$2,70');
});

test('without a cart button pictures land on the tab, each that nothing overtook', async ({ page }) => {
  await page.getByRole('button', { name: 'Sin botón' }).click();
  await launch(page, 0, 'croissant');
  await page.clock.runFor(300);
  await launch(page, 1, 'sunflower');
  await page.clock.runFor(3000);
  await expect(page.getByText('Carrito, 1 vuelos')).toBeVisible();
});
