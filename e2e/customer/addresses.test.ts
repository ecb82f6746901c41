import { people } from '../../backend/people';
import { expect, test } from '../app';
import { button, shown } from '../finding';
import { tapMap } from './buying';

test.use({ viewport: { width: 390, height: 844 } });

test('an address is found by its corner, moved in the picker, made the default and deleted', async ({
  page,
  db,
  signIn,
}) => {
  const held = () => [...db.addresses.get(people.customer.id)!.values()];
  const known = held().length;
  const line = page.getByLabel('Dirección', { exact: true });
  await signIn('customer');
  await page.goto('/profile/addresses');
  await button(page, 'Agregar dirección').click();
  await line.fill('tarqui y suc');
  await button(page, 'Tarqui y Sucre').click();
  await expect(line).toHaveValue('Tarqui y Sucre');

  await button(page, 'Abrir el mapa en grande').click();
  await expect(page.locator('iframe')).toHaveCount(2);
  await tapMap(page, 0, -180);
  await button(page, 'Usar este punto').click();
  await expect(line).toHaveValue(/Guayas/);

  await button(page, 'Guardar').click();
  await expect(shown(page, 'Escribe la dirección y una referencia')).toBeVisible();
  await page.getByLabel('Referencia').fill('Portón negro');
  db.switches.set('*', { lose: 'request' });
  await button(page, 'Guardar').click();
  await expect(shown(page, 'No se pudo guardar la dirección')).toBeVisible();
  db.switches.delete('*');
  await page.getByLabel('Nombre').fill('Abuela');
  await button(page, 'Guardar').click();
  await expect(shown(page, 'Dirección guardada')).toBeVisible();
  expect(held().slice(known)).toMatchObject([{ label: 'Abuela', is_default: false }]);
  expect(held().at(-1)!.latitude).toBeGreaterThan(-3.015);

  await button(page, 'Usar como predeterminada').last().click();
  await expect(shown(page, 'Ahora es tu dirección predeterminada')).toBeVisible();
  await page.getByRole('tab', { name: 'Inicio' }).click();
  await button(page, /Enviar a Lucía\s*Abuela/).click();
  await button(page, 'Mis direcciones').click();

  await button(page, 'Eliminar').first().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Eliminar' }).click();
  await expect(shown(page, 'Dirección eliminada')).toBeVisible();
  expect(held().map(({ label }) => label)).not.toContain('Abuela');
});

test('the default address is edited twice in a row, and keeps both edits and its place', async ({
  page,
  db,
  signIn,
}) => {
  await signIn('customer');
  await page.goto('/profile/addresses');
  const home = () => [...db.addresses.get(people.customer.id)!.values()].find(({ is_default }) => is_default);
  await expect(button(page, 'Editar')).toHaveCount(2);
  db.switches.set('listAddresses', { lose: 'request' });
  for (const [field, text] of [
    ['Referencia', 'Portón verde'],
    ['Nombre', 'Mi casa'],
  ] as const) {
    await button(page, 'Editar').first().click();
    await page.getByLabel(field).fill(text);
    await button(page, 'Guardar').click();
    await expect(page.getByRole('dialog')).toBeHidden();
  }
  expect(home()).toMatchObject({ label: 'Mi casa', reference: 'Portón verde', line: 'Olmedo y Colón' });
});

test('a refused location and one in another city each get their own text, set no pin, and leave the fields alone', async ({
  page,
  context,
  signIn,
}) => {
  await signIn('customer');
  await page.goto('/profile/addresses');
  await button(page, 'Agregar dirección').click();
  await page.getByLabel('Referencia').fill('Junto al río');
  await page.getByLabel('Dirección', { exact: true }).fill('Vía a la costa');
  await button(page, 'Guardar').click();
  await expect(shown(page, 'Necesitamos tu ubicación')).toBeVisible();

  // By the keyboard: each new alert moves the map, and a click at that moment would set a pin.
  await context.grantPermissions([]);
  await button(page, 'Usar mi ubicación').press('Enter');
  await expect(shown(page, 'Activa el permiso de ubicación')).toBeVisible();

  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: -2.2, longitude: -79.9 });
  await button(page, 'Usar mi ubicación').press('Enter');
  await expect(shown(page, 'Ahí todavía no llegamos')).toBeVisible();
  await button(page, 'Abrir el mapa en grande').press('Enter');
  await expect(button(page, 'Usar este punto')).toBeDisabled();
  await expect(shown(page, 'Ahí todavía no llegamos')).toHaveCount(2);
  await button(page, 'Cerrar').last().click();
  await expect(page.getByLabel('Dirección', { exact: true })).toHaveValue('Vía a la costa');
  await expect(page.getByLabel('Referencia')).toHaveValue('Junto al río');
});
