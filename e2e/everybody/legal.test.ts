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

test('terms and agreement can be scrolled with the keyboard as soon as they open', async ({ page, windowOf }) => {
  await page.goto('/profile');
  await page.getByRole('button', { name: 'Términos del servicio' }).click();
  const end = page.getByRole('link', { name: 'Política de privacidad' });
  await expect(page.getByRole('heading', { name: 'Ley que se aplica' })).toBeVisible();
  await expect(end).not.toBeInViewport();
  await page.keyboard.press('End');
  await expect(end).toBeInViewport();

  const store = await windowOf('vendorOwingAgreement');
  await store.goto('/agreement');
  const tick = store.getByRole('checkbox');
  await expect(store.getByRole('heading').nth(4)).toBeVisible();
  await store.keyboard.press('Tab');
  await expect(store.locator('button:focus')).toHaveCount(0);
  await expect(tick).toBeDisabled();
  await store.keyboard.press('End');
  await expect(tick).toBeEnabled();
});
