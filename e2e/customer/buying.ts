import type { Page } from '@playwright/test';

import { keepCart } from '../../backend/cart/cart';
import type { Db } from '../../backend/db';
import { totalsOf } from '../../backend/orders/order';
import { people } from '../../backend/people';
import { expect } from '../app';
import { button } from '../finding';

export const radio = (page: Page, name: string | RegExp) => page.getByRole('radio', { name });

export const productOf = (db: Db, slug: string) => [...db.products.values()].find((one) => one.slug === slug)!;

/** How many of each product, by slug. */
export function fillCart(db: Db, wanted: Record<string, number>, user = people.customer) {
  const lines = Object.entries(wanted).map(([slug, units]) => [productOf(db, slug).variants[0]!.id, units] as const);
  keepCart(db, user, new Map(lines));
}

export async function applyCoupon(page: Page, code: string) {
  await page.getByLabel('Código de cupón').fill(code);
  await button(page, 'Aplicar').click();
}

export const goOn = (page: Page) => button(page, /^Continuar\s*\$/).click();

/** The total of the summary in front. */
export const total = (page: Page) =>
  page.getByText('Total', { exact: true }).filter({ visible: true }).locator('../..');

/** Returns a function that lists the orders placed from now on. */
export function watchOrders(db: Db) {
  const before = new Set(db.orders.keys());
  return () => [...db.orders.values()].filter(({ id }) => !before.has(id));
}

/** Waits for the new order's page, and returns the order. */
export async function landedOrder(page: Page, placed: ReturnType<typeof watchOrders>) {
  await expect(page).toHaveURL(/\/orders\/.+/);
  expect(placed()).toHaveLength(1);
  const order = placed()[0]!;
  await expect(page).toHaveURL(`/orders/${order.id}`);
  return { ...order, ...totalsOf(order) };
}

/** Taps the map, this many pixels from its middle, until it has loaded and takes the tap. */
export async function tapMap(page: Page, right = 0, down = 0) {
  const canvas = page.locator('iframe').last().contentFrame().locator('canvas');
  await expect(async () => {
    const { width, height } = (await canvas.boundingBox())!;
    const named = page.waitForRequest(/addresses\/street/, { timeout: 2000 });
    await Promise.all([named, canvas.click({ position: { x: width / 2 + right, y: height / 2 + down } })]);
  }).toPass();
}
