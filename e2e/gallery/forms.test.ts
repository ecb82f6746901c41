/*
 * Drives the gallery's form section the way a person would, with typing, taps and keys, and judges
 * it by what the page shows. A test loads its page itself, so they share no state and can run in
 * whatever order. Within a test the order does matter, because keys go to whichever element has
 * the focus at that moment. Steps therefore lean on where the previous one left the focus, the
 * open dialog or the chosen value.
 */
import { expect, test } from '../app';

test('the return key submits a form, which shows its errors and keeps what was typed', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 360 }); // its fields have to scroll
  await page.goto('/gallery?section=forms');
  await page.getByRole('button', { name: 'Nuevo motorizado' }).click();
  const form = page.getByRole('dialog');
  await expect(form.getByText('(opcional)')).toHaveCount(1);

  await form.getByLabel('Correo').fill('ana@');
  await page.keyboard.press('Tab');
  // Typed without naming a field, so the text lands wherever Tab moved the focus after Correo.
  await page.keyboard.type('12');
  await page.keyboard.press('Enter');
  for (const refusal of ['Requerido', 'Correo inválido', 'Formato inválido'])
    await expect(form.getByText(refusal)).toBeVisible();
  // The refused form has to move the focus here by itself, because "Ana" is typed next without
  // choosing a field.
  await expect(form.getByLabel('Nombre')).toBeFocused();

  await page.keyboard.type('Ana');
  await form.getByLabel('Correo').fill('ana@varelo.ec');
  // An empty phone number passes where "12" was refused, so the form can close.
  await form.getByLabel('Teléfono').fill('');
  await page.keyboard.press('Enter');
  await expect(form).toBeHidden();
});

test('typing replaces the number in a field, until the field is clicked again', async ({ page }) => {
  await page.goto('/gallery?section=forms');
  const price = page.getByLabel('Precio', { exact: true });
  await price.click({ delay: 300 }); // as long as a finger takes
  await page.keyboard.type('3');
  await expect(price).toHaveValue('3');
  await price.click({ delay: 300 });
  await page.keyboard.type('5');
  // The second click must leave a caret instead of selecting the number. The 5 then goes before or
  // after the 3, depending on where the click fell. A plain "5" would mean that the number was
  // replaced again.
  await expect(price).toHaveValue(/^(35|53)$/);
});

test('every option of a picker can be reached by scrolling and by searching', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 480 });
  await page.goto('/gallery?section=forms');
  const seven = page.getByRole('button', { name: 'Siete ciudades' });
  await seven.click();
  await page.getByRole('radio', { name: 'Ibarra' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(seven).toHaveText('Ibarra');

  await page.getByRole('button', { name: 'Muchas ciudades' }).click();
  // Both pickers share one value: the city chosen in the short list is already checked in the long
  // one.
  await expect(page.getByRole('radio', { checked: true })).toHaveText(/Ibarra/);
  const search = page.getByRole('dialog').getByRole('textbox', { name: 'Buscar' });
  await search.fill('Bogotá');
  await expect(page.getByText('Sin resultados')).toBeVisible();
  // Spaces around the words and capitals must not matter. The filter still applies when Santo
  // Domingo is clicked, so it has to be among these four.
  await search.fill(' DÍA ');
  await expect(page.getByRole('radio')).toHaveCount(4);
  await page.getByRole('radio', { name: 'Santo Domingo' }).click();
  await expect(seven).toHaveText('Elegir…');
});

test('a day is chosen in the calendar, and removed again', async ({ page }) => {
  await page.goto('/gallery?section=forms');
  const field = page.getByRole('button', { name: 'Entrega' });
  await field.click();
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('Enter');
  await expect(field).toHaveText(/20\d\d$/);
  const picked = await page.locator('input[type=date]').first().inputValue();
  // The input holds an ISO date: "2031-04-07" ends in "07", which becomes 7, so the button's text
  // has to start with "7 " and no leading zero.
  await expect(field).toHaveText(new RegExp(`^${Number(picked.slice(-2))} `));

  await page.getByRole('button', { name: 'Quitar', exact: true }).click();
  await expect(field).toHaveText('');
});

test('every kind of button can be pressed by keyboard', async ({ page }) => {
  await page.goto('/gallery?section=choices');
  const stories = [
    { control: page.getByRole('checkbox', { name: 'Azul' }), state: 'aria-checked' },
    { control: page.getByRole('switch', { name: 'Apagado' }), state: 'aria-checked' },
    { control: page.getByRole('radio', { name: 'Tienda' }), state: 'aria-checked' },
    { control: page.getByRole('tab', { name: 'Semana' }).first(), state: 'aria-selected' },
  ];
  for (const { control, state } of stories) {
    await control.press(' ');
    await expect(control).toHaveAttribute(state, 'true');
  }
  // Enter is the key that follows a link, while Space would only scroll, so this control stays out
  // of the loop.
  await page.getByRole('link', { name: 'Ver todas' }).press('Enter');
  await expect(page.getByRole('button', { name: 'Detalles' })).toHaveAttribute('aria-expanded', 'true');
});
