import type { Page } from '@playwright/test';

import { PASSWORD, people } from '../../backend/people';
import { expect, test } from '../app';

const button = (page: Page, name: string) => page.getByRole('button', { name });

/** Presses a Facebook button, and answers in the window that it opens. */
async function throughFacebook(page: Page, name: string, answer: (dialog: Page) => Promise<void>) {
  const opened = page.waitForEvent('popup');
  await button(page, name).click();
  const dialog = await opened;
  const closed = dialog.waitForEvent('close');
  await answer(dialog);
  await closed;
}

async function signInAs(page: Page, { email }: { email: string }, password = PASSWORD) {
  await page.getByLabel('Correo').fill(email);
  await page.getByLabel('Contraseña', { exact: true }).fill(password);
  await page.keyboard.press('Enter');
}

async function changePassword(page: Page, current: string, chosen: string, repeated = chosen) {
  await page.getByLabel('Contraseña actual').fill(current);
  await page.getByLabel('Contraseña nueva').fill(chosen);
  await page.getByLabel('Confirmar contraseña').fill(repeated);
  await page.keyboard.press('Enter');
}

test('a link to a page that needs an account opens after signing in', async ({ page }) => {
  await page.goto('/profile/addresses');
  await button(page, 'Continuar con Google').click();
  await expect(page).toHaveURL('/profile/addresses');
});

test('somebody without an account opens one through Facebook', async ({ page, db }) => {
  const email = 'ana@example.com';
  const asAna = async (dialog: Page) => {
    await dialog.getByLabel('Otro correo').fill(email);
    await button(dialog, 'Continuar').click();
  };
  await page.goto('/sign-in');
  await throughFacebook(page, 'Continuar con Facebook', (dialog) => button(dialog, 'Cancelar').click());
  await expect(page.getByText('Se canceló el inicio de sesión')).toBeVisible();

  await throughFacebook(page, 'Continuar con Facebook', asAna);
  await expect(page.getByText('Todavía no hay una cuenta con ese correo')).toBeVisible();
  await expect(button(page, 'Registrarse con Facebook')).toBeDisabled();

  await page.getByRole('checkbox').click();
  await throughFacebook(page, 'Registrarse con Facebook', asAna);
  await expect(page).toHaveURL('/');
  expect([...db.users.values()].map((user) => user.email)).toContain(email);
});

test('an abandoned login with Facebook can be started again, and shows a failure if no tab waits for it', async ({
  page,
}) => {
  const begin = async () => {
    const opened = page.waitForEvent('popup');
    await button(page, 'Continuar con Facebook').click();
    return opened;
  };
  await page.goto('/sign-in');
  const forgotten = await begin();
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange'))); // back in the shop's tab
  await expect(page.getByText('Se canceló el inicio de sesión')).toBeVisible();
  expect(forgotten.isClosed()).toBe(true);

  const late = await begin();
  await page.reload();
  await button(late, people.customer.full_name).click();
  await expect(late.getByText('No se pudo iniciar sesión')).toBeVisible();
  await expect(late).toHaveURL('/sign-in');
  expect(await late.evaluate(() => Object.keys(localStorage).filter((key) => key.includes('WebBrowser')))).toEqual([]);
});

test('a new courier chooses a password, then accepts the agreement, then works', async ({ page, db }) => {
  await page.goto('/sign-in');
  await signInAs(page, people.newCourier, 'otra');
  await expect(page.getByText('Correo o contraseña incorrectos')).toBeVisible();
  db.switches.set('signInWithPassword', { lose: 'request', times: 1 });
  await signInAs(page, people.newCourier);
  await expect(page.getByText('Sin conexión')).toBeVisible();
  await signInAs(page, people.newCourier);

  await expect(page).toHaveURL('/change-password');
  await changePassword(page, PASSWORD, 'sietesi');
  await expect(page.getByText('al menos 8 caracteres')).toBeVisible();
  await changePassword(page, PASSWORD, 'ocho letras', 'Ocho letras');
  await expect(page.getByText('no coinciden')).toBeVisible();
  await changePassword(page, 'otra', 'ocho letras');
  await expect(page.getByText('La contraseña actual es incorrecta')).toBeVisible();
  db.switches.set('changeOwnPassword', { lose: 'request', times: 1 });
  await changePassword(page, PASSWORD, 'ocho letras');
  await expect(page.getByText('Sin conexión')).toBeVisible();
  db.switches.set('changeOwnPassword', { refuse: { status: 503 }, times: 1 });
  await changePassword(page, PASSWORD, 'ocho letras');
  await expect(page.getByText('Un servicio no está disponible')).toBeVisible();
  db.switches.set('changeOwnPassword', { lose: 'answer', times: 1 });
  await changePassword(page, PASSWORD, 'ocho letras');

  await expect(page).toHaveURL('/agreement');
  await expect(page.getByRole('checkbox')).toBeDisabled();
  await button(page, 'Aceptar y continuar').click(); // scrolls to the button, and so to the end
  await expect(page.getByText('Marca la casilla')).toBeVisible();
  await page.getByRole('checkbox').click();
  await button(page, 'Aceptar y continuar').click();
  await expect(page).toHaveURL('/courier');
});

test('a store that changes its password by choice returns to its home page', async ({ page, signIn }) => {
  await signIn('vendor');
  await page.goto('/change-password');
  await changePassword(page, PASSWORD, 'ocho letras');
  await expect(page).toHaveURL('/vendor');
});

test('an agreement that could not be loaded can’t be accepted, and is loaded by "Reintentar"', async ({
  page,
  db,
  signIn,
}) => {
  await signIn('vendorOwingAgreement');
  db.switches.set('readConfig', { lose: 'request' });
  await page.goto('/agreement');
  await button(page, 'Aceptar y continuar').click();
  await expect(page.getByText('Marca la casilla')).toBeVisible();
  await expect(page.getByRole('checkbox')).toBeDisabled();

  await expect(button(page, 'Reintentar')).toBeVisible();
  db.switches.clear();
  await button(page, 'Reintentar').click();
  await button(page, 'Aceptar y continuar').click(); // scrolls to the button, and so to the end
  await expect(page.getByRole('checkbox')).toBeEnabled();
});

test('renewed policies are asked for once at each start, until they are accepted', async ({ page, db, signIn }) => {
  const question = page.getByRole('dialog', { name: 'Actualizamos los términos' });
  await signIn('customerOwingPolicies');
  await page.goto('/');
  await question.getByRole('link', { name: 'Términos del servicio' }).click();
  await expect(page).toHaveURL('/terms');
  await expect(question).toBeHidden();
  await page.goBack();
  await question.getByRole('button', { name: 'Cancelar' }).click();
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await expect(page).toHaveURL('/profile');
  await expect(question).toBeHidden();

  await page.reload();
  await question.getByRole('button', { name: 'Aceptar y continuar' }).click();
  await expect(question).toBeHidden();
  expect(db.users.get(people.customerOwingPolicies.id)?.must_accept_policies).toBe(false);
});
