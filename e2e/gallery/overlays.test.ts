/*
 * Checks how dialogs, sheets and toasts share the screen: which one is on top, where the focus
 * goes, and what closes them. The gallery's overlay section is loaded afresh before each test, and
 * the tests open things by pressing its buttons. Dialogs are looked up by their title, so that one
 * can be told from another while both are in the page. Where timing matters, requests are held
 * back or the pointer is moved frame by frame.
 */
import type { Page, Route } from '@playwright/test';

import { expect, test } from '../app';
import { dialog } from '../finding';

test.beforeEach(({ page }) => page.goto('/gallery?section=overlays'));

/**
 * The exact name keeps a short one such as "Ana" from also matching a longer label that contains
 * it.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

test('two dialogs that want to open at once take turns', async ({ page }) => {
  await press(page, 'Dos a la vez');
  await expect(dialog(page, 'Primero')).toBeVisible();
  await expect(dialog(page, 'Segundo')).toBeHidden();

  await press(page, 'Entendido');
  await expect(dialog(page, 'Segundo')).toBeVisible();
  await expect(dialog(page, 'Primero')).toBeHidden();
});

test('Escape closes what is on top, and the focus goes back to where it was', async ({ page }) => {
  await press(page, 'Hoja corta');
  await press(page, 'Preguntar encima');
  const question = dialog(page, '¿Cambiar la dirección?');
  for (let stop = 0; stop < 4; stop++) {
    await page.keyboard.press('Tab');
    const focused = page.locator(':focus'); // none while the browser's own controls have the focus
    // Both counts are 1 while the focus is inside the question, and both are 0 while no element of
    // the page has it. Focus that slipped to the sheet underneath would give 0 against 1.
    expect(await question.locator(focused).count()).toBe(await focused.count());
  }
  await page.keyboard.press('Escape');
  await expect(question).toBeHidden();
  await expect(page.getByRole('button', { name: 'Preguntar encima' })).toBeFocused();

  await page.keyboard.press('Escape');
  await expect(dialog(page, '¿Dónde lo recibes?')).toBeHidden();
  await expect(page.getByRole('button', { name: 'Hoja corta' })).toBeFocused();
});

test('a toast closes by a tap on it, and by its button over an open dialog', async ({ page }) => {
  await press(page, 'Ana');
  await press(page, 'Avisar');
  const toast = page.getByText('Tu pedido va en camino.');
  await expect(toast).toBeVisible(); // until then the last such button is the dialog's
  await page.getByRole('button', { name: 'Cerrar' }).last().click();
  await expect(toast).toBeHidden();

  await press(page, 'Avisar');
  await toast.click();
  await expect(toast).toBeHidden({ timeout: 2000 }); // sooner than by itself
  // A tap on the toast must not count as a tap beside the dialog, which would close it.
  await expect(dialog(page, 'Nota sobre Ana')).toBeVisible();
});

test('a form sends once, and its late answer leaves the next one alone', async ({ page }) => {
  const sent: Route[] = [];
  // The handler only keeps the route, so a request stays unanswered until the test fulfils or
  // aborts it.
  await page.route('**/api/client-failures', (route) => void sent.push(route));
  const note = page.getByLabel('Nota', { exact: true }).last(); // the last dialog may still be closing

  await press(page, 'Ana');
  await expect(note).toBeFocused();
  await page.keyboard.type('Sin cebolla');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  // The first request is still pending here, so neither the second Enter nor these two clicks may
  // send another.
  await page.getByRole('button', { name: 'Guardar' }).dblclick();
  await expect.poll(() => sent.length).toBe(1);
  await press(page, 'Cancelar');

  await press(page, 'Luis');
  await expect(note).toBeFocused();
  await page.keyboard.type('Con todo');
  // Answers Ana's request while Luis's form is open. The success message may appear, but the
  // answer must not close this form.
  await sent[0]!.fulfill({ status: 201, json: {} });
  await expect(page.getByText('Guardado')).toBeVisible();
  await expect(dialog(page, 'Nota sobre Luis')).toBeVisible();

  await press(page, 'Guardar');
  await expect.poll(() => sent.length).toBe(2);
  // A failed request must leave the form open with its text, so that nothing has to be typed
  // again.
  await sent[1]!.abort();
  await expect(page.getByText('No se pudo guardar la nota.')).toBeVisible();
  await expect(note).toHaveValue('Con todo');
});

test('a tap beside a form closes it, unless something was typed', async ({ page }) => {
  const tapBeside = () => page.mouse.click(4, 4);
  await press(page, 'Ana');
  await tapBeside();
  await expect(dialog(page, 'Nota sobre Ana')).toBeHidden();

  await press(page, 'Luis');
  await page.keyboard.type('Sin cebolla');
  await tapBeside();
  // Typed without a click on the field: the tap must keep both the dialog and the focus.
  await page.keyboard.type(' ni ajo');
  await expect(page.getByLabel('Nota', { exact: true }).last()).toHaveValue('Sin cebolla ni ajo');
  await press(page, 'Cancelar');
  await expect(dialog(page, 'Nota sobre Luis')).toBeHidden();
});

test('a sheet goes back when it is pulled a little, and closes when it is pulled far', async ({ page }) => {
  await press(page, 'Hoja corta');
  const sheet = dialog(page, '¿Dónde lo recibes?');
  const title = sheet.getByText('¿Dónde lo recibes?');
  await title.hover(); // once it stands still
  const rest = (await title.boundingBox())!;
  const { height } = (await sheet.boundingBox())!;

  // Drags the title down by a share of the sheet's height. With a sheet of 400 pixels, 0.2 is 80
  // pixels in steps of 4. It starts from the resting place measured before, so the sheet must be
  // back there before the next pull.
  const pull = async (share: number) => {
    await page.mouse.move(rest.x, rest.y);
    await page.mouse.down();
    for (let step = 1; step <= 20; step++) {
      await page.mouse.move(rest.x, rest.y + (step / 20) * share * height);
      await page.evaluate(() => new Promise(requestAnimationFrame)); // a quick flick closes it anywhere
    }
    await page.mouse.up();
  };
  await pull(0.2);
  // Polled because the sheet needs time to slide back, and the title must end exactly where it
  // was.
  await expect.poll(() => title.boundingBox()).toEqual(rest);
  await pull(0.4);
  await expect(sheet).toBeHidden();
});
