import type { Page } from '@playwright/test';

import { byEmail } from '../../backend/accounts/signIn';
import { people } from '../../backend/people';
import { decide } from '../../backend/vendor/applications';
import { expect, test } from '../app';
import { button, shown } from '../finding';

test.use({ viewport: { width: 390, height: 844 } });

const EMAIL = 'hola@dulceria.test';

async function upload(page: Page, kind: string, bytes = 100) {
  await button(page, kind).click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, `Subir ${kind}`).click();
  await (await chooser).setFiles({ name: 'papel.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(bytes) });
}

test('a customer applies, completes the application and is let into the store', async ({
  page,
  context,
  db,
  signIn,
}) => {
  const field = (name: string) => page.getByLabel(name, { exact: true });
  await signIn('customer');
  await page.goto('/vendor/apply');
  await field('Nombre del negocio').fill(' Dulcería Luna ');
  await field('RUC').fill('2591234567001');
  await field('Teléfono').fill('0991112233');
  await field('Tu nombre').fill('Luna Paz');
  await field('Correo').fill(people.customer.email);
  await field('Contraseña').fill(' con espacios ');
  await button(page, 'Enviar solicitud').click();
  await expect(shown(page, 'Ese RUC no es válido')).toBeVisible();

  await field('RUC').fill('1791234567001');
  await button(page, 'Enviar solicitud').click();
  await expect(shown(page, 'tienes que aceptar los términos')).toBeInViewport();
  await page.getByRole('checkbox').click();
  await button(page, 'Enviar solicitud').click();
  await expect(shown(page, 'Ese correo ya tiene una cuenta')).toBeVisible();
  await field('Correo').fill(EMAIL);
  await expect(shown(page, 'Ese correo ya tiene una cuenta')).toBeHidden();
  await button(page, 'Enviar solicitud').click();
  await expect(shown(page, 'Te falta subir: RUC, Cédula')).toBeVisible();
  const store = db.stores.get(byEmail(db, EMAIL)!.vendor_id!)!;

  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: -2.2, longitude: -79.9 });
  await button(page, 'Marcar en el mapa').click();
  await field('Referencia').fill('Toldo rosado');
  await field('Dirección').fill('Vía a la costa');
  await button(page, 'Usar mi ubicación').click();
  await expect(shown(page, 'Ahí todavía no llegamos')).toBeVisible();
  await field('Dirección').fill('tarqui y suc');
  await button(page, 'Tarqui y Sucre').click();
  await button(page, 'Guardar').click();
  await expect(button(page, 'Cambiar el punto')).toBeVisible();

  await upload(page, 'RUC', 3_000_000);
  await expect(shown(page, 'El archivo pesa más de 2 MB')).toBeVisible();
  for (const [at, kind] of ['RUC', 'Cédula', 'Otro'].entries()) {
    await upload(page, kind);
    await expect(button(page, 'Quitar')).toHaveCount(at + 1);
  }
  await button(page, 'Quitar').last().click();
  await expect(shown(page, 'Se borra «Otro»')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Quitar' }).click();
  await expect(button(page, 'Quitar')).toHaveCount(2);

  const accountRead = page.waitForResponse(/\/api\/auth\/me$/);
  decide(db, store, people.admin, { status: 'approved', commission_pct: 12.5 });
  await expect(shown(page, /Margen de Varelo: 12,5/)).toBeVisible();
  await expect(button(page, 'Quitar')).toHaveCount(0);
  await (await accountRead).finished();
  await button(page, 'Ir a mi panel').click();
  await expect(page).toHaveURL('/agreement');
  await button(page, 'Aceptar y continuar').click(); // scrolls to it, and so to the end
  await page.getByRole('checkbox').click();
  await button(page, 'Aceptar y continuar').click();
  await expect(page).toHaveURL('/vendor');
  await page.getByRole('tab', { name: 'Mi tienda' }).click();
  await button(page, /^Perfil/).click();
  await expect(shown(page, EMAIL)).toBeVisible();
  await expect(page.getByText(people.customer.full_name)).toHaveCount(0);
});
