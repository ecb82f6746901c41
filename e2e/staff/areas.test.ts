/*
 * Draws, pastes and switches delivery areas as an admin, with the map inside a frame and the form
 * around it. Taps on the map's canvas and text in the GeoJSON field change the same outline, so
 * the field is used to see what the map did. The backend's records then show what was really
 * stored. Faults are armed just before the press that should meet them.
 */
import { areaAt } from '../../backend/config/areas';
import { expect, test } from '../app';
import { button } from '../finding';

/**
 * GeoJSON wants a closed ring, so the first point is repeated at the end: four corners give five
 * positions.
 */
const polygon = (...ring: number[][]) => JSON.stringify({ type: 'Polygon', coordinates: [[...ring, ring[0]]] });

test.use({ viewport: { width: 390, height: 844 } });

test('the first area is drawn by taps on the town and stored once, though its first answer is lost and its windows are refused', async ({
  page,
  db,
  signIn,
}) => {
  // With no areas left, the list checked at the end can hold only what this test made.
  db.areas.clear();
  await signIn('admin');
  await page.goto('/admin/areas');
  await button(page, 'Nueva área').first().click();
  const map = page.frameLocator('iframe').locator('canvas');
  await expect(map).toBeVisible();
  await button(page, 'Crear').click();
  await expect(page.getByText('Un área necesita al menos tres puntos')).toBeInViewport();

  const corners = [
    { x: 30, y: 30 },
    { x: 150, y: 30 },
    { x: 150, y: 150 },
    { x: 30, y: 150 },
  ];
  for (const [placed, position] of corners.entries()) {
    await map.click({ position });
    // Waiting for the count after each tap makes sure that the point was placed before the next
    // one follows.
    await expect(page.getByText(new RegExp(`^${placed + 1} puntos? trazados?`))).toBeVisible();
  }
  // Takes back the fourth corner. The tap on the first one then closes a ring of three points, the
  // fewest allowed.
  await button(page, 'Deshacer punto').click();
  await map.click({ position: corners[0] });
  await expect(page.getByText('Trazado cerrado')).toBeVisible();

  const outline = page.getByLabel('GeoJSON');
  const closed = await outline.inputValue();
  // Dragging a corner of the closed ring has to reshape it, which shows as a changed text in the
  // field.
  await map.dragTo(map, { sourcePosition: corners[2], targetPosition: { x: 60, y: 200 } });
  await expect(outline).not.toHaveValue(closed);

  await page.getByLabel('Nombre').fill(' El Mirador ');
  await page.getByRole('switch').first().click();
  await page.getByLabel('Cierra a las').fill('0730');
  await page.getByLabel('Desde').fill('0800');
  // A window that starts and ends at 08:00 has no length and is refused until it ends at 09:00.
  await page.getByLabel('Hasta').fill('0800');
  await expect(page.getByText('Revisa los horarios')).toBeVisible();
  await page.getByLabel('Hasta').fill('0900');

  // Both faults strike once. The area is stored although its answer gets lost, and its windows are
  // refused, so pressing again must complete that area and not add a second.
  db.switches.set('createAdminArea', { lose: 'answer', times: 1 });
  db.switches.set('setAdminAreaWindows', { refuse: { status: 422 }, times: 1 });
  await button(page, 'Crear').click();
  await expect(page.getByText('Ese trazado no sirve')).toBeVisible();
  await button(page, 'Crear').click();
  await expect(page.getByText('Área guardada')).toBeVisible();

  const made = [...db.areas.values()];
  // The list must have exactly one entry. The name has lost its outer spaces, and "0730" has
  // become "07:30".
  expect(made).toMatchObject([
    { name: 'El Mirador', windows: [{ kind: 'h08', cutoff: '07:30', starts_at: '08:00', ends_at: '09:00' }] },
  ]);
  const inTheTown = { longitude: -78.18, latitude: -2.97 };
  expect(areaAt(db, inTheTown)).toBe(made[0]);
});

test('a pasted outline is checked, and the map outlives the last area that is switched off', async ({
  page,
  db,
  signIn,
}) => {
  await signIn('admin');
  await page.goto('/admin/areas');
  await page.getByRole('button', { name: /^Zoro/ }).click();
  const paste = async (text: string) => {
    await page.getByLabel('GeoJSON').fill(text);
    await button(page, 'Usar este trazado').click();
  };
  await paste('{"coordinates":[[1,2,3,4]]}');
  await expect(page.getByText('Ese trazado no sirve')).toBeVisible();

  // Four points, but the first and third sides cross at -78.15, -2.95. The form accepts the count,
  // and the outline is refused only on saving.
  await paste(polygon([-78.2, -3], [-78.1, -2.9], [-78.1, -3], [-78.2, -2.9]));
  await expect(page.getByText('4 puntos trazados')).toBeVisible();
  await page.getByLabel('Prioridad').fill('1000');
  await button(page, 'Guardar').click();
  await expect(page.getByText(/999/)).toBeVisible();
  await page.getByLabel('Prioridad').fill('5');
  await button(page, 'Guardar').click();
  await expect(page.getByText('Ese trazado no sirve')).toBeVisible();
  await button(page, 'Cancelar').click();

  await page.getByRole('switch', { name: 'Apagar' }).click();
  await expect(page.getByText(/Quedan \d+ proveedores dentro/)).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Apagar' }).click();
  // Every area now offers to be switched on, so none is active when the page is reloaded.
  await expect(page.getByRole('switch', { name: 'Encender' })).toHaveCount(db.areas.size);
  await page.reload();
  await expect(page.frameLocator('iframe').locator('canvas')).toBeVisible();
  await page.getByRole('switch').first().click();
  await expect(page.getByText('Entregando')).toBeVisible();
});
