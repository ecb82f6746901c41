import type { Page } from '@playwright/test';

import { expect, test } from '../app';

const LIGHT = { button: 'rgb(37, 99, 235)', text: 'rgb(15, 17, 17)', bars: '#F1F2F4' };
const DARK = { button: 'rgb(96, 165, 250)', text: 'rgb(244, 246, 248)', bars: '#0A0C10' };

async function expectLook(page: Page, { button, text, bars }: typeof LIGHT) {
  await expect(page.getByRole('button', { name: 'Comprar', exact: true }).first()).toHaveCSS(
    'background-color',
    button,
  );
  await expect(page.getByRole('heading', { name: 'buttons' })).toHaveCSS('color', text);
  await expect(page.locator('meta[name=theme-color]').last()).toHaveAttribute('content', bars);
}

test('colours, buttons and system bars follow the chosen look, or the device', async ({ page }) => {
  await page.emulateMedia({ colorScheme: 'light' });
  await page.goto('/gallery?section=buttons');
  await expectLook(page, LIGHT);

  await page.getByRole('button', { name: 'dark' }).click();
  await expectLook(page, DARK);
  await page.reload();
  await expectLook(page, DARK);

  await page.getByRole('button', { name: 'system' }).click();
  await expectLook(page, LIGHT);
  await page.emulateMedia({ colorScheme: 'dark' });
  await expectLook(page, DARK);
});

test('reduced motion applies as soon as it is switched on in the device’s settings', async ({ page }) => {
  await page.goto('/gallery?section=loaders');
  const movingParts = page.getByRole('progressbar', { name: 'Cargando…' }).locator('svg');
  await expect(movingParts).toHaveCount(1); // before that, a change would come too early to be noticed
  for (const [reducedMotion, count] of [
    ['no-preference', 4],
    ['reduce', 1],
  ] as const) {
    await page.emulateMedia({ reducedMotion });
    await expect(movingParts).toHaveCount(count);
  }
});
