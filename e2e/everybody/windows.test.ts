import type { Page } from '@playwright/test';

import { samples } from '../../backend/catalogue/samples';
import { MINUTE } from '../../backend/clock';
import type { Db } from '../../backend/db';
import { buy } from '../../backend/history/buy';
import { bring, failDelivery } from '../../backend/orders/progress';
import { people } from '../../backend/people';
import { expect, test } from '../app';
import { fillCart, radio, watchOrders } from '../customer/buying';
import { button, inDialog, shown } from '../finding';

test.use({ viewport: { width: 390, height: 844 } });

const CLOSED = 'Elige una franja de entrega válida';

/** Sets the clocks of server and page. The returned function advances both. */
const startAt = async (db: Db, page: Page, at: string) => {
  db.clock.set(Date.parse(at));
  await page.clock.install({ time: Date.parse(at) });
  return async (minutes: number) => {
    db.clock.advance(minutes * MINUTE);
    await page.clock.fastForward(minutes * MINUTE);
  };
};

test('an order isn’t placed for tomorrow when the chosen hour of today has closed', async ({ page, db, signIn }) => {
  const goOn = await startAt(db, page, '2026-12-28T17:58:30-05:00');
  const placed = watchOrders(db);
  fillCart(db, { [samples.plain]: 1 });
  await signIn('customer');
  await page.goto('/checkout');
  await page.getByRole('tab', { name: 'Programar' }).click();
  await expect(radio(page, /^Hoy/).and(page.locator('[aria-checked=true]'))).toBeVisible();
  await goOn(3);
  await button(page, /^Confirmar pedido/).click();
  await expect(shown(page, CLOSED).first()).toBeVisible();
  expect(placed()).toEqual([]);

  await radio(page, /^Mañana.*7.p..m. – 8.p..m./).click();
  await button(page, /^Confirmar pedido/).click();
  await expect.poll(() => placed().map(({ delivery_date }) => delivery_date)).toEqual(['2026-12-29']);
});

test('a failed order isn’t sent again tomorrow when the chosen hour of today has closed', async ({
  page,
  db,
  signIn,
}) => {
  const goOn = await startAt(db, page, '2026-12-28T08:50:00-05:00');
  const order = buy(db, people.customer, [samples.plain]);
  bring(db, order, 'picked_up');
  failDelivery(db, order, 'Nadie abrió');
  await signIn('customer');
  await page.goto(`/orders/${order.id}`);
  await radio(page, /^Hoy de 10/).click();
  await goOn(12);
  await button(page, 'Enviar otra vez').click();
  await expect(shown(page, /^Esa franja ya no está disponible/)).toBeVisible();
  expect(order.failure).not.toBeNull();
});

test('the staff read whether an order was moved, and to which day', async ({ page, db, signIn }) => {
  db.clock.set(Date.parse('2026-12-28T12:20:00-05:00'));
  const moves = {
    'the same hour of another day': { window: 'h14', to: /^Mañana de 2/ },
    'the window that it has': { window: 'h15', to: /^Hoy de 3/ },
  } as const;
  const orders = Object.entries(moves).map(([move, { window, to }]) => {
    return { move, to, order: buy(db, people.customer, [samples.plain], { window }) };
  });
  await startAt(db, page, '2026-12-28T13:20:00-05:00');
  db.switches.set('moveAdminOrderWindow', { lose: 'request' });
  await signIn('admin');
  for (const { move, to, order } of orders) {
    await page.goto(`/admin/orders/${order.id}`);
    await button(page, 'Mover de franja').click();
    await radio(page, to).click();
    await page.getByRole('dialog').getByRole('textbox').fill('La tienda se retrasa');
    await inDialog(page, 'Mover el pedido').click();
    await expect(shown(page, 'No se pudo mover el pedido.'), move).toBeVisible();
  }

  db.switches.set('moveAdminOrderWindow', { before: () => db.clock.advance(41 * MINUTE), times: 1 });
  await inDialog(page, 'Mover el pedido').click();
  await expect(shown(page, /^Pedido movido de franja • Mañana de 3/)).toBeVisible();
});
