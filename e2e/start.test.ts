import { expect, test } from './app';

test('the app opens and reaches its backend', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('ok', { exact: true })).toBeVisible();
});
