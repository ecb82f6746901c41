import { accessibilityFaults } from '../accessibility';
import { expect, test } from '../app';

// Contrast is only checked inside the window.
test.use({ viewport: { width: 1280, height: 2400 } });

for (const theme of ['light', 'dark']) {
  test(`the gallery has no accessibility faults in the ${theme} theme`, async ({ page }) => {
    test.setTimeout(300_000); // every section, one after the other
    await page.addInitScript((chosen) => localStorage.setItem('varelo_theme', chosen), theme);
    const contents = page.getByRole('navigation').getByRole('link');
    const open = async () => {
      await page.goto('/gallery?section=text');
      await contents.first().waitFor();
    };
    await open();
    for (const link of await contents.all()) {
      if (!(await link.isVisible())) await open(); // the last one filled the window
      await link.click();
      const options = { message: page.url(), timeout: 30_000 };
      await expect
        .configure({ soft: true })
        .poll(() => accessibilityFaults(page), options)
        .toEqual([]);
    }
  });
}

for (const [section, opener] of [
  ['overlays', 'Ana'], // a form
  ['overlays', 'Eliminar'], // a question
  ['overlays', 'Hoja larga'],
  ['products', 'Ver de cerca'], // a photo
] as const)
  test(`the dialog behind "${opener}" has no accessibility faults`, async ({ page }) => {
    await page.goto(`/gallery?section=${section}`);
    await page.getByRole('button', { name: opener, exact: true }).click();
    await expect(page.getByRole('dialog')).toBeVisible();
    expect(await accessibilityFaults(page)).toEqual([]);
  });

test('a page has its landmarks, and no empty layer hides a pale text from the check', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/profile');
  await expect(page.getByRole('navigation').getByRole('tablist')).toBeVisible();
  expect(await accessibilityFaults(page)).toEqual([]);

  const title = page.getByRole('main').getByRole('heading').first();
  await title.evaluate(({ style }) => style.setProperty('opacity', '0.2'));
  expect(await accessibilityFaults(page)).toEqual([expect.stringContaining('color-contrast')]);
});
