import type { Page } from '@playwright/test';

import { samples } from '../../backend/catalogue/samples';
import { HOUR } from '../../backend/clock';
import { buy } from '../../backend/history/buy';
import { bring } from '../../backend/orders/progress';
import { people } from '../../backend/people';
import { expect, test } from '../app';
import { fillCart } from '../customer/buying';
import { button, shown } from '../finding';

test.use({ greeted: true });

const segment = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();
const field = (page: Page, name: string) => page.getByRole('dialog').getByRole('textbox', { name });

test('a new stamp card reaches a customer, who fills it, and her prize is handed over in its time', async ({
  page,
  db,
  signIn,
  windowOf,
}) => {
  test.slow();
  db.challenges.clear();
  const lucia = await windowOf('customer');
  await lucia.goto('/profile/rewards');
  await signIn('merchandiser');
  await page.goto('/admin/promos');
  await segment(page, 'Retos');
  await button(page, 'Nuevo reto').first().click();
  await field(page, 'Meta').fill('1');
  await field(page, 'Pedido mínimo').fill('1');
  await field(page, 'Premio').first().fill('Un paraguas');
  await button(page, /^(Crear|Guardar)$/).click();
  await expect(shown(lucia, 'Gana: Un paraguas')).toBeVisible();
  await expect(shown(lucia, '0 de 1 sellos')).toBeVisible();

  bring(db, buy(db, people.customer, [[samples.plain, 2]]), 'delivered', people.courier);
  await expect(shown(lucia, '¡Completaste tu tarjeta!')).toBeVisible();
  await expect(shown(page, people.customer.full_name).last()).toBeVisible();
  await expect(shown(page, 'En espera hasta').last()).toBeVisible();

  db.clock.advance((db.shop.return_window_hours + 1) * HOUR);
  await page.clock.setSystemTime(db.clock.now());
  await page.reload();
  await segment(page, 'Retos');
  await button(page, 'Marcar como entregado').last().click();
  await expect(shown(page, 'Entregado el')).toBeVisible();
});

test('campaigns can’t overlap, an ended perk pays no shipping, and the wheel keeps a slice', async ({
  page,
  db,
  signIn,
  windowOf,
}) => {
  test.slow();
  await signIn('merchandiser');
  await page.goto('/admin/promos');
  await button(page, 'Nueva promo').click();
  await field(page, 'Premio').first().fill('Una bicicleta');
  await button(page, /^(Crear|Guardar)$/).click();
  await expect(shown(page, 'Ya hay una promo activa en esas fechas')).toBeVisible();
  await expect(field(page, 'Premio').first()).toHaveValue('Una bicicleta');
  await page.keyboard.press('Escape');

  fillCart(db, { [samples.plain]: 1 }, people.customerWithoutPhone);
  const mateo = await windowOf('customerWithoutPhone');
  await mateo.goto('/cart');
  await expect(shown(mateo, /^Gratis/).first()).toBeVisible();
  await segment(page, 'Al pagar');
  await button(page, 'Terminar').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Terminar' }).click();
  await expect(shown(page, 'Beneficio terminado')).toBeVisible();
  await mateo.reload();
  await expect(shown(mateo, '$2,50').first()).toBeVisible();

  for (const slice of db.wheelSlices) slice.weight = slice.position === 0 ? 1 : 0;
  await segment(page, 'Ruleta');
  await button(page, 'Editar').first().click();
  await field(page, 'Monedas que paga').fill('77');
  await field(page, 'Peso').fill('0');
  await button(page, /^(Crear|Guardar)$/).click();
  await expect(shown(page, 'La ruleta necesita al menos una porción')).toBeVisible();
  await field(page, 'Peso').fill('3');
  await button(page, /^(Crear|Guardar)$/).click();
  await expect(shown(page, '77 monedas')).toBeVisible();
  await mateo.goto('/');
  await button(mateo, 'Girar').last().click();
  await expect(shown(mateo, '¡Ganaste 77 monedas!')).toBeVisible();
});
