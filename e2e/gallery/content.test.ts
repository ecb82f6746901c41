import { expect, test } from '../app';

test('a picture that fails is replaced by initials, and the next URL is loaded', async ({ page }) => {
  await page.goto('/gallery?section=pictures');
  const initials = page.getByText('LA', { exact: true });
  const next = page.getByRole('button', { name: 'Otra dirección' });
  await expect(next).toBeVisible();
  await expect(initials).toBeHidden();
  await next.click();
  await expect(initials).toBeVisible();
  await next.click();
  await expect(initials).toBeHidden();
});

test('a protected picture is shown to a signed-in user', async ({ page, signIn }) => {
  const picture = page.getByRole('img', { name: 'Una foto protegida' });
  const shown = async () =>
    (await picture.count()) > 0 && picture.evaluate((image: HTMLImageElement) => image.naturalWidth > 0);
  await signIn('customer');
  await page.goto('/gallery?section=pictures');
  await expect.poll(shown).toBe(true);
});

test('a long number shrinks and isn’t truncated', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 800 });
  await page.goto('/gallery?section=cards');
  const figure = page.getByText('$1.234.567,89').first();
  await expect(figure).toBeVisible();
  expect(await figure.evaluate((line) => line.scrollWidth - line.clientWidth)).toBeLessThanOrEqual(0);
});
