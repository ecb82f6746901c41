import type { Page } from '@playwright/test';

import { samples } from '../../backend/catalogue/samples';
import { expect, test } from '../app';
import { button, shown } from '../finding';
import { fillCart, productOf } from './buying';

test.use({ viewport: { width: 390, height: 844 } });

/** Low draws, so that the assistant always says the first line that fits. */
const talkative = (page: Page) =>
  page.addInitScript(() => {
    const draw = Math.random;
    Math.random = () => draw() / 100;
  });

test('on a product that is sold out, the assistant offers similar ones', async ({ page, db }) => {
  const { name } = productOf(db, samples.soldOut);
  await talkative(page);
  await page.goto(`/product/${samples.soldOut}`);
  await button(page, 'Se agotó. ¿Buscamos algo parecido?').click();

  const sheet = page.getByRole('dialog', { name: 'Asistente de compras' });
  await expect(sheet.getByRole('textbox')).toHaveValue(name);
  const others = sheet.getByRole('button', { name: /\$/ });
  await expect(others.first()).toBeVisible();
  await expect(others.filter({ hasText: name })).toHaveCount(0);
  await others.first().click();
  await expect(page).not.toHaveURL(`/product/${samples.soldOut}`);
});

test('the cart button stays where it was dragged, and the assistant leads to the checkout from another tab', async ({
  page,
  db,
  signIn,
}) => {
  fillCart(db, { [samples.plain]: 2 });
  await talkative(page);
  await signIn('customer');
  await page.goto('/orders');
  const cart = button(page, '2 artículos').last();
  const place = async () => (await cart.boundingBox())!;
  await cart.hover();
  await page.mouse.down();
  await page.mouse.move(100, 400, { steps: 5 });
  await page.mouse.up();
  await expect.poll(async () => Math.round((await place()).x)).toBe(16);
  await expect(page).toHaveURL('/orders');

  const tabs = page.getByRole('navigation').filter({ visible: true });
  await tabs.getByLabel(/^Perfil/).click();
  await expect(shown(page, 'Mis monedas')).toBeVisible();
  await expect.poll(async () => Math.round((await place()).x)).toBe(16);
  expect((await place()).y).toBeLessThan(400);

  await cart.click();
  await expect(page).toHaveURL('/cart');
  await tabs.getByLabel(/^Perfil/).click();
  await button(page, '¿Lo pedimos?').last().click();
  await expect(page).toHaveURL('/checkout');
});
