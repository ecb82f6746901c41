import type { Page } from '@playwright/test';

import { expect, test } from '../app';

test.use({ hasty: true }); // a clock that jumps at each press would end the flights

const cart = (page: Page) => page.getByRole('button', { name: /artículos?$/ });
const add = (page: Page, good: number) => page.getByRole('button', { name: 'Agregar' }).nth(good).click();

/** Adds a product while the clock is stopped, and returns when its picture has started to fly. */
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

test('a product counts in the cart once its picture has landed', async ({ page }) => {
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
