import { pastChats } from '../../backend/history/chats';
import { isWaiting, unreadBy } from '../../backend/messaging/threads';
import { people } from '../../backend/people';
import { accessibilityFaults } from '../accessibility';
import { expect, test } from '../app';
import { button, composer, lineOf, say, shown } from '../chatting';

test('a courier asks for technical help, and the desk answers', async ({ page, db, signIn, windowOf }) => {
  await signIn('support');
  await page.goto('/admin/support');
  const courier = await windowOf('courier');
  await courier.goto('/messages');
  await button(courier, 'Pedir ayuda técnica').click();
  await expect(courier).toHaveURL(`/messages/${pastChats.courierAtTheDesk}`);

  await button(page, /Diego Macías.*Motorizado.*necesito ayuda técnica.*1 mensaje sin leer/).click();
  await expect(shown(page, 'Este mensaje no viene de un pedido')).toBeVisible();
  await expect.poll(() => unreadBy(db.threads.get(pastChats.courierAtTheDesk)!, 'answerer')).toBe(0);
  await say(page, 'Cierra la app y ábrela otra vez.');
  await expect(lineOf(courier, 'Cierra la app y ábrela otra vez.')).toBeInViewport();

  db.switches.set('readSupportContext', { refuse: { status: 500 } });
  await button(page, 'Volver').click();
  await button(page, /Lucía Andrade/).click();
  await expect(shown(page, 'No se pudo cargar el pedido de esta conversación.')).toBeVisible();
  await say(page, 'Lo estamos revisando.');
  db.switches.clear();
  await button(page, 'Reintentar').click();
  await expect(shown(page, 'Por devolver')).toBeVisible();
  // Support staff without access to orders see no link to the order, nor the customer's links.
  await expect(page.getByRole('link').filter({ visible: true })).toHaveCount(0);
  expect(await accessibilityFaults(page)).toEqual([]);

  await button(page, 'Volver').click();
  await button(page, /Cuenta eliminada/).click();
  await expect(lineOf(page, '¿Cómo elimino mi cuenta?')).toBeVisible();
  await expect(composer(page)).toBeHidden();
});

test('staff mark a question that a store left waiting as needing no answer, and read-only staff can’t', async ({
  page,
  db,
  signIn,
  windowOf,
}) => {
  const thread = db.threads.get(pastChats.waiting)!;
  const question = thread.messages[0]!.body;
  const bakery = db.stores.get(thread.vendor_id!)!.name;
  db.users.get(people.warehouse.id)!.permissions = ['support.read'];
  const reader = await windowOf('warehouse');
  for (const [path, line] of [
    [`support/${pastChats.storeAtTheDesk}`, '¿Cuándo llega el pago de esta semana?'],
    [`store-chats/${thread.id}`, question],
  ] as const) {
    await reader.goto(`/admin/${path}`);
    await expect(lineOf(reader, line)).toBeVisible();
    await expect(composer(reader).or(button(reader, 'No requiere respuesta'))).toBeHidden();
  }

  await signIn('support');
  await page.goto('/admin/store-chats');
  await button(page, 'Siguiente').click();
  await expect(shown(page, '2 de 2')).toBeVisible();
  await button(page, 'Todas las tiendas').click();
  await page.getByRole('dialog').getByText(bakery).click();
  await button(page, question).click();
  await button(page, 'No requiere respuesta').click();
  await expect(button(page, 'No requiere respuesta')).toBeHidden();
  expect(isWaiting(thread)).toBe(false);

  await button(page, 'Volver').click();
  await expect(button(page, question)).toBeHidden();
  await page.getByRole('tab', { name: 'Respondidas' }).click();
  await expect(button(page, question)).toBeVisible();
});
