import type { Locator, Page } from '@playwright/test';

import { samples } from '../../backend/catalogue/samples';
import { buy } from '../../backend/history/buy';
import { giveUp } from '../../backend/orders/cancelling';
import { isOpen, moveClaim } from '../../backend/orders/claims';
import { isUnderWay, ordersOf } from '../../backend/orders/order';
import { settleRefund } from '../../backend/orders/payment';
import { bring } from '../../backend/orders/progress';
import { people } from '../../backend/people';
import { ACCESS_LASTS } from '../../backend/sessions';
import { expect, test } from '../app';
import { searchField } from '../customer/shopping';
import { button } from '../finding';

const inDialog = (page: Page, name: string) => page.getByRole('dialog').getByRole('button', { name });

test('a phone number is typed and proven; another one has to be proven anew', async ({ page, db, signIn }) => {
  db.phoneChat.simulated = true;
  await signIn('customerWithoutPhone');
  await page.goto('/profile');
  const field = page.getByPlaceholder('099 123 4567');
  const save = async (number: string) => {
    await field.fill(number);
    await page.keyboard.press('Enter');
  };
  await save('123');
  await expect(page.getByText('Teléfono inválido')).toBeVisible();
  await save('098 765 4321');
  await expect(field).toHaveValue('+593 98 765 4321');

  const proof = page.getByText('Verifica tu número');
  await button(page, 'Verificar por WhatsApp').click();
  await button(page, 'Simular el mensaje').click();
  await expect(proof).toBeHidden();

  await save('+1 213 373 4253');
  await expect(proof).toBeVisible();
  db.phoneChat.simulated = false;
  await button(page, 'Verificar por WhatsApp').click();
  const send = async () => {
    const chat = page.waitForEvent('popup');
    await button(page, 'Abrir WhatsApp').click();
    await (await chat).getByRole('button', { name: 'Enviar' }).click();
    return chat;
  };
  db.phoneCodes.clear(); // the code has expired
  await expect((await send()).getByText('Ese código ya no sirve')).toBeVisible();
  const code = page.getByText(/^Código \d+$/);
  const former = await code.innerText();
  await button(page, 'Pedir otro código').click();
  await expect(code).not.toHaveText(former);
  await send();
  await expect(proof).toBeHidden();
});

test('an account is closed once nothing is pending, even if the answer gets lost', async ({ page, db, signIn }) => {
  const { id } = people.customer;
  const settle = () => {
    for (const order of ordersOf(db, people.customer).filter(isUnderWay))
      if (order.failure) giveUp(db, order);
      else bring(db, order, 'delivered');
    for (const order of ordersOf(db, people.customer))
      for (const owed of order.refunds) if (!owed.settled_at) settleRefund(db, order, owed, 'TRF-1');
    for (const claim of db.returns.values())
      if (claim.user_id === id && isOpen(claim)) moveClaim(db, claim, { status: 'rejected', note: 'Llegó bien.' });
  };
  await signIn('customer');
  await page.goto('/profile');
  await button(page, 'Eliminar mi cuenta').click();
  await expect(page.getByRole('dialog')).toContainText('pedidos en curso, devoluciones abiertas y saldo a favor.');

  settle();
  await expect(inDialog(page, 'Eliminar cuenta')).toBeVisible();
  // An order from another device, without a live signal for this one.
  const { signal } = db;
  db.signal = () => {};
  buy(db, people.customer, [samples.plain]);
  db.signal = signal;
  await inDialog(page, 'Eliminar cuenta').click();
  await expect(page.getByRole('dialog')).toContainText('no quede nada pendiente: pedidos en curso.');
  await expect(page.getByRole('dialog')).toContainText('Algo quedó pendiente');

  settle();
  db.switches.set('closeOwnAccount', { lose: 'answer', times: 1 });
  await inDialog(page, 'Eliminar cuenta').click();
  await expect(page).toHaveURL('/');
  expect(db.users.has(id)).toBe(false);
});

test('notices that a customer turns off stay off', async ({ page, db, signIn }) => {
  await signIn('customer');
  await page.goto('/profile');
  const [reminder, offers, rewards] = ['Recordatorio del carrito', 'Nuevas ofertas', 'Premios en tu chat'].map((name) =>
    page.getByRole('switch', { name }),
  ) as [Locator, Locator, Locator];

  db.switches.set('chooseNoticeTopic', { refuse: { status: 500 }, times: 1 });
  await offers.click();
  await expect(page.getByText('No se pudo guardar tu elección')).toBeVisible();
  await expect(offers).toBeChecked();

  await offers.click();
  await rewards.click();
  await reminder.click();
  const allOff = async () => {
    for (const one of [reminder, offers, rewards]) await expect(one).not.toBeChecked();
  };
  await allOff();
  await page.reload();
  await allOff();
});

test('a photo that could not be uploaded can be sent again', async ({ page, db, signIn }) => {
  await signIn('vendor');
  await page.goto('/profile');
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Cambiar foto').last().click();
  await (await chooser).setFiles({ name: 'yo.png', mimeType: 'image/png', buffer: await page.screenshot() });

  db.switches.set('replaceAvatar', { refuse: { status: 500 }, times: 1 });
  await inDialog(page, 'Guardar').click();
  await expect(page.getByRole('dialog')).toContainText('No se pudo actualizar la foto');
  await inDialog(page, 'Guardar').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.locator('img[src*="/avatars/"]')).toBeVisible();
});

test('a courier is known by the face photo on file, and takes another with the camera', async ({ page, signIn }) => {
  await signIn('courier');
  const face = page.waitForResponse(/\/api\/courier\/face\/.+/);
  await page.goto('/profile');
  expect((await face).ok()).toBe(true);
  await button(page, 'Tomarme la foto').first().click();
  await expect(page).toHaveURL('/courier/face');
});

test('signing out leaves nothing, even with a token that has run out', async ({ page, db, signIn }) => {
  await signIn('courier');
  await page.goto('/profile');
  await expect(page.getByText(people.courier.email)).toBeVisible();
  db.clock.advance(ACCESS_LASTS);

  await button(page, 'Cerrar sesión').click();
  await inDialog(page, 'Cerrar sesión').click();
  await expect(page.getByText('Inicia sesión para ver tu cuenta')).toBeVisible();
  await expect(page).toHaveURL('/profile');
  expect([...db.sessions.values()].filter(({ user_id }) => user_id === people.courier.id)).toEqual([]);
  const stored = await page.evaluate(() => [localStorage, sessionStorage].flatMap((one) => Object.keys(one)));
  expect(stored.filter((key) => key.includes('token'))).toEqual([]);
});

test('after signing out, the next user sees no search and no question of the last one', async ({ page, signIn }) => {
  await signIn('customer');
  await page.goto('/?q=torta');
  await expect(searchField(page)).toHaveValue('torta');
  await button(page, 'Abrir el asistente de compras').click();
  const question = page.getByRole('dialog').getByRole('textbox');
  await question.fill('regalo para mi ex');
  await question.press('Enter');
  await page.getByRole('dialog').getByRole('button', { name: 'Cerrar' }).last().click();

  const tabs = page.getByRole('navigation').filter({ visible: true });
  await tabs.getByLabel(/^Perfil/).click();
  await button(page, 'Cerrar sesión').click();
  await inDialog(page, 'Cerrar sesión').click();
  await expect(page.getByText('Inicia sesión para ver tu cuenta')).toBeVisible();
  await tabs.getByLabel(/^Inicio/).click();
  await expect(searchField(page)).toHaveValue('');
  await expect(page).toHaveURL('/');
  await button(page, 'Abrir el asistente de compras').click();
  await expect(question).toHaveValue('');
});
