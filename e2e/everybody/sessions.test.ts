import { people, PASSWORD } from '../../backend/people';
import { expect, test } from '../app';

test('one browser signs the others out', async ({ browser, baseURL, page, signIn, db }) => {
  const elsewhere = await browser.newContext({ baseURL, userAgent: 'El portátil de Lucía' });
  const laptop = await elsewhere.newPage();
  await laptop.goto('/profile/sessions');
  await laptop.getByLabel('Correo').fill(people.customer.email);
  await laptop.getByLabel('Contraseña', { exact: true }).fill(PASSWORD);
  await laptop.getByRole('button', { name: 'Ingresar' }).click();
  await expect(laptop.getByText('Esta sesión')).toBeVisible();

  await signIn('customer');
  await page.goto('/profile/sessions');
  const closing = page.getByRole('button', { name: /^Cerrar la sesión de / });
  const confirm = page.getByRole('dialog').getByRole('button', { name: 'Cerrar', exact: true });
  await expect(closing).toHaveCount(3);

  db.switches.set('closeSession', { lose: 'answer', times: 1 });
  await page.getByRole('button', { name: 'Cerrar la sesión de El portátil de Lucía' }).click();
  await confirm.click();
  await expect(page.getByText('No se pudo cerrar la sesión')).toBeVisible();
  await confirm.click();
  await expect(page.getByText('Sesión cerrada')).toBeVisible();
  await expect(closing).toHaveCount(2);
  await expect(laptop.getByRole('button', { name: 'Ingresar' })).toBeVisible();

  await page.getByRole('button', { name: 'Cerrar las demás sesiones' }).click();
  await confirm.click();
  await expect(page.getByText('Cerramos las demás sesiones')).toBeVisible();
  await expect(closing).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Cerrar las demás sesiones' })).toBeHidden();
  await expect(page.getByText('Esta sesión')).toBeVisible();
});
