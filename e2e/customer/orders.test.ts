import type { Page } from '@playwright/test';

import { countStock } from '../../backend/books/stock';
import { DAY } from '../../backend/clock';
import { buy } from '../../backend/history/buy';
import { pastOrders } from '../../backend/history/lucia';
import { ordersOf } from '../../backend/orders/order';
import { people } from '../../backend/people';
import { expect, test } from '../app';
import { button } from '../finding';

const rows = (page: Page) => page.getByRole('button', { name: /^Pedido #/ });

test('a guest signs in on the spot, and pages through all her orders', async ({ page, db }) => {
  const asked: string[] = [];
  page.on('request', (request) => request.url().includes('/api/orders') && asked.push(request.url()));
  await page.goto('/orders');
  await button(page, 'Iniciar sesión').click();
  expect(asked).toEqual([]);
  await button(page, 'Continuar con Google').click();
  await expect(rows(page).first()).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();

  await page.getByLabel('Buscar pedido').fill('nada parecido');
  await button(page, 'Quitar filtros').click();
  await expect(rows(page)).toHaveCount(20);
  await button(page, 'Siguiente').first().click();
  await expect(rows(page)).toHaveCount(Math.min(ordersOf(db, people.customer).length - 20, 20));

  await button(page, 'En curso').click();
  const failed = db.orders.get(pastOrders.failed)!;
  await expect(rows(page).filter({ hasText: `#${failed.number}` })).toBeVisible();
  await expect(rows(page).filter({ hasText: 'Entregado' })).toHaveCount(0);
});

test('an old order is found by search, and bought again with one line sold out', async ({ page, db, signIn }) => {
  const old = db.orders.get(pastOrders.deliveredLongAgo)!;
  const [kept, gone] = old.parts.flatMap(({ items }) => items);
  const soldOut = db.products.get(gone!.product_id)!.variants.find(({ id }) => id === gone!.variant_id)!;
  countStock(db, soldOut, 0);

  await signIn('customer');
  await page.goto('/orders');
  await page.getByLabel('Buscar pedido').fill(String(old.number));
  await expect(rows(page)).toHaveCount(1);
  await rows(page).click();
  await button(page, 'Comprar otra vez').click();

  await expect(page).toHaveURL('/cart');
  await expect(page.getByText(`${gone!.product_name} se agotó`)).toBeVisible();
  expect([...db.carts.get(people.customer.id)!]).toEqual([[kept!.variant_id, kept!.quantity]]);
});

test('a tab that stays open shows the orders of the days that follow', async ({ page, db, signIn }) => {
  await signIn('customer');
  await page.clock.install();
  await page.goto('/orders');
  await expect(rows(page).first()).toBeVisible();

  db.clock.advance(DAY);
  const next = buy(db, people.customer, ['croissant-de-mantequilla']);
  await page.clock.fastForward(DAY);
  await expect(rows(page).filter({ hasText: `#${next.number}` })).toBeVisible();
  await expect(button(page, 'Volver a ayer y hoy')).toBeHidden();
});

test('a slow phone that is turned while the offers arrive keeps its page', async ({ page }) => {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 6 });
  await page.goto('/orders');
  await expect(button(page, 'Iniciar sesión')).toBeVisible();
  for (const width of [844, 390, 844, 390, 844, 390]) await page.setViewportSize({ width, height: 1234 - width });
  await expect(page.getByRole('heading', { name: 'Sigue explorando' })).toBeVisible({ timeout: 20_000 });
});
