import { expect, test } from '../app';

test.describe('with motion', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('the brand’s name moves, then gives way to the home', async ({ page }) => {
    await page.goto('/');
    const intro = page.getByLabel('Varelo', { exact: true }).first();
    await expect(intro).toBeVisible();
    await page.getByRole('tab', { name: 'Categorías' }).click(); // as soon as nothing lies over it
    await expect(intro).toBeHidden();
    await expect(page).toHaveURL('/categories');
  });
});

test('the app opens without its fonts, too', async ({ page }) => {
  await page.route('**/*.woff2', (route) => route.abort());
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Perfil' })).toBeVisible();
});

test('from a page that can’t be drawn there is a way home', async ({ page }) => {
  await page.goto('/gallery?section=broken');
  await page.getByRole('button', { name: 'Ir al inicio' }).click();
  await expect(page).toHaveURL('/');
  await page.getByRole('tab', { name: 'Categorías' }).click();
  await expect(page).toHaveURL('/categories');
});

test('a page that didn’t load opens when it is tried again', async ({ page }) => {
  await page.goto('/');
  const profile = page.getByRole('tab', { name: 'Perfil' });
  await expect(profile).toBeVisible();
  await page.route('**/*.js', (route) => route.abort());
  await profile.click();
  const again = page.getByRole('button', { name: 'Reintentar' });
  await expect(again).toBeVisible();
  await page.unroute('**/*.js');
  await again.click();
  await expect(profile).toHaveAttribute('aria-selected', 'true');
});
