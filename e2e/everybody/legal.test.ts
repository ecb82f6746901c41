import { expect, test } from '../app';

test('a guest reads about the shop, who answers for the data, and what the terms are', async ({ page }) => {
  await page.goto('/about');
  await page.getByRole('link', { name: 'Política de privacidad' }).click();
  await expect(page.getByText(/^El responsable es Varelo Comercio Local S\.A\.S\., con RUC \d{13}/)).toBeVisible();
  await expect(page.getByText('Última actualización: 15 ene 2026')).toBeVisible();
  await page.getByRole('link', { name: 'Términos del servicio' }).click();
  await expect(page.getByRole('heading', { name: 'Ley que se aplica' })).toBeVisible();

  await page.goBack();
  await page.goBack();
  await page.getByRole('button', { name: 'Ser proveedor' }).click();
  await expect(page).toHaveURL('/vendor/apply');
});
