import type { Frame, Page } from '@playwright/test';

import { ACCESS_LASTS } from '../../backend/sessions';
import { expect, test } from '../app';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

test.describe('files', () => {
  test.beforeEach(async ({ page, signIn }) => {
    await signIn('customer');
    await page.goto('/gallery?section=files');
    await expect(page.getByText('Nada elegido')).toBeVisible(); // the session is there
  });

  test('a document is saved under a safe name, and a missing one isn’t saved', async ({ page }) => {
    const saved: string[] = [];
    page.on('download', (download) => saved.push(download.suggestedFilename()));

    await press(page, 'No existe');
    await expect(page.getByText('Falló: 404')).toBeVisible();
    await press(page, 'PDF'); // named "../../factura 123.pdf"
    await expect.poll(() => saved).toEqual(['factura 123.pdf']);
  });

  test('a document refused for an expired token is requested again with a new one', async ({ page, db }) => {
    const answers: number[] = [];
    page.on('response', (response) => {
      if (response.url().includes('/api/files/download')) answers.push(response.status());
    });

    db.clock.advance(ACCESS_LASTS);
    const download = page.waitForEvent('download');
    await press(page, 'XML');
    await download;
    expect(answers).toEqual([401, 200]);

    db.switches.set('downloadFile', { refuse: { status: 401 } });
    await press(page, 'XML');
    await expect(page.getByText('Falló: 401')).toBeVisible();
    expect(answers).toEqual([401, 200, 401, 401]);
  });

  test('a picture is cropped to a square and uploaded with its name and type', async ({ page, db }) => {
    const chooser = page.waitForEvent('filechooser');
    await press(page, 'Elegir: Foto cuadrada');
    await (await chooser).setFiles({ name: 'yo.png', mimeType: 'image/png', buffer: await page.screenshot() });
    await press(page, 'Guardar');
    await press(page, 'Enviar');

    await expect.poll(() => [...db.files.keys()]).toEqual(['private/picture.jpeg']);
    const picture = db.files.get('private/picture.jpeg')!;
    const size = await page.evaluate(
      async (bytes) => {
        const { width, height } = await createImageBitmap(new Blob([new Uint8Array(bytes)]));
        return [width, height];
      },
      [...new Uint8Array(await picture.arrayBuffer())],
    );
    expect([picture.type, ...size]).toEqual(['image/jpeg', 400, 400]);
  });
});

test.describe('map', () => {
  /** The map with a pin. */
  const map = (page: Page) => page.locator('iframe').nth(1);

  test.beforeEach(({ page }) => page.goto('/gallery?section=map'));

  test('an open map follows the theme', async ({ page }) => {
    const ground = () =>
      map(page)
        .contentFrame()
        .locator('canvas')
        .evaluate((canvas: HTMLCanvasElement) => [...canvas.getContext('2d')!.getImageData(2, 2, 1, 1).data]);

    await expect.poll(ground).toEqual([237, 239, 242, 255]);
    await press(page, 'dark');
    await expect.poll(ground).toEqual([33, 37, 45, 255]);
  });

  test('a map’s pin ignores messages from other pages', async ({ page }) => {
    /** Returns when the app has had time to render the result. */
    const move = (from: Frame, latitude: number) =>
      from.evaluate(
        async (text) => {
          window.parent.postMessage(text, '*');
          for (let drawn = 0; drawn < 3; drawn++) await new Promise(requestAnimationFrame);
        },
        JSON.stringify({ type: 'viewer:moved', point: { latitude, longitude: -78.15 } }),
      );
    const [other, own] = await Promise.all(
      [page.locator('iframe').first(), map(page)].map(async (one) => (await one.elementHandle())!.contentFrame()),
    );

    await move(page.mainFrame(), -1);
    await move(other!, -2);
    expect(await page.getByText('Sin marcador').count()).toBe(1);
    await move(own!, -3);
    expect(await page.getByText('-3.00000').count()).toBe(1);
  });
});
