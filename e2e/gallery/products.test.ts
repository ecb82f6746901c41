/*
 * Follows a product from the shuffled feed through its chooser, cart, bell, chat, ratings and
 * photo viewer. Most tests first leave a single product on sale, so that the feed shows a known
 * card, and then change the backend's data directly to stage sold-out or contested stock. Results
 * are checked both on the page and in that same data. The sale has to be narrowed before the feed
 * is opened. What flashes by too quickly for a normal assertion is recorded inside the page by an
 * observer, which must be started before the click it is meant to witness.
 */
import type { Locator, Page } from '@playwright/test';

import { countStock } from '../../backend/books/stock';
import { samples } from '../../backend/catalogue/samples';
import type { Db } from '../../backend/db';
import { people } from '../../backend/people';
import { expect, test } from '../app';

const FEED = '/gallery?section=feed';

const button = (within: Page | Locator, name: string | RegExp) => within.getByRole('button', { name });
const addButton = (page: Page) => button(page.getByRole('dialog'), /^Agregar al carrito/);

/** Takes all other products off sale, since the feed is shuffled. */
function sellOnly(db: Db, slug: string) {
  const products = [...db.products.values()];
  // Changes the backend's own records, so this has to run before the page asks for the feed.
  for (const product of products) product.active = product.slug === slug;
  const product = products.find(({ active }) => active)!;
  // The copy is shallow: its variants are still the backend's objects, so a test can pass them to
  // countStock and change the real stock.
  return { ...product, choose: (page: Page) => button(page, `Agregar ${product.name} al carrito`).click() };
}

/** Records what appears only for a moment from now on. */
async function watchPage(page: Page) {
  // Returns a handle to the object and not a copy, so the observer in the page can go on changing
  // it.
  const seen = await page.evaluateHandle(() => {
    const found = { done: false, flown: '' };
    new MutationObserver(() => {
      // A value that has once been set stays, even after the message or the flying picture has
      // left the page.
      found.done ||= document.body.innerText.includes('¡Agregado al carrito!');
      found.flown ||= document.querySelector<HTMLImageElement>('.border-stripe img')?.src ?? '';
    }).observe(document.body, { childList: true, subtree: true, characterData: true });
    return found;
  });
  // The values are read at the time of the call, which is why a test can poll this function.
  return () => seen.jsonValue();
}

test.use({ viewport: { width: 390, height: 844 } });

test.describe('with motion', () => {
  // The flight of the photo is an animation, so this group asks the browser not to report a wish
  // for reduced motion.
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('a guest takes all that is left of one colour, and its photo lands in the cart', async ({ page, db }) => {
    const { variants, choose } = sellOnly(db, samples.coloursWithPhotos);
    // The second colour is used so that a flight with the first colour's photo would be noticed.
    const wanted = variants[1]!;
    countStock(db, wanted, 2);
    await page.goto(FEED);
    await choose(page);
    const seen = await watchPage(page);

    await page.getByRole('radio', { name: wanted.name }).click();
    // The chooser starts with one unit, so one more makes two, which is the whole stock.
    await button(page, 'Agregar una unidad').click();
    await expect(page.getByText('Has elegido todas las unidades')).toBeVisible();
    // The second click must add nothing: the cart has to show 2 afterwards.
    await addButton(page).dblclick();

    await expect(page.getByRole('dialog')).toBeHidden();
    await expect(page.getByRole('tab', { name: /Carrito, 2/ })).toBeVisible();
    await expect(page.getByText('Agregado', { exact: true })).toBeVisible();
    await expect.poll(seen).toEqual({ done: true, flown: expect.stringContaining(wanted.picture!) });
    // The cards' loops are browser animations, which don't need the page's thread.
    expect(await page.evaluate(() => document.getAnimations().length)).toBeGreaterThan(0);

    // The cart now holds both units, so the chooser has nothing left to offer even though the
    // stock itself is still 2.
    await choose(page);
    await expect(page.getByText('Ya tienes en tu carrito todas las unidades')).toBeVisible();
    await expect(addButton(page)).toBeDisabled();
  });

  test('a product that somebody else has just bought up isn’t shown as added', async ({ page, db, signIn }) => {
    const { variants, choose } = sellOnly(db, samples.lastThree);
    await signIn('customer');
    await page.goto(FEED);
    await choose(page);
    await button(page, 'Agregar una unidad').click();
    const seen = await watchPage(page);

    // The stock drops to one while the open chooser still asks for two, so the refusal can only
    // come from the backend.
    countStock(db, variants[0]!, 1);
    await addButton(page).click();

    await expect(page.getByText('No quedan tantas unidades')).toBeVisible();
    await expect(page.getByRole('dialog').getByText('¡Queda 1!')).toBeVisible();
    // Neither the success message nor the flight may have appeared, not even for a moment before
    // the refusal.
    expect(await seen()).toEqual({ done: false, flown: '' });

    // This succeeds only if the chooser has lowered its quantity from two to the one that is left.
    await addButton(page).click();
    await expect(page.getByRole('dialog')).toBeHidden();
  });
});

test('the chooser shows an error for a product that can’t be loaded, and an offer only for its size', async ({
  page,
  db,
}) => {
  const { slug, choose } = sellOnly(db, samples.offerOnTheCheapestSize);
  const sheet = page.getByRole('dialog');
  // Only the product's own request fails. The feed still loads, so there is a card to open the
  // chooser from.
  await page.route(`**/api/products/${slug}`, (route) => route.abort());
  await page.goto(FEED);
  await choose(page);
  await expect(sheet.getByText('No se pudo cargar el producto')).toBeVisible();
  await expect(addButton(page)).toBeDisabled();

  // Without this the retry would be aborted as well.
  await page.unrouteAll();
  await button(sheet, 'Reintentar').click();
  await expect(sheet.getByText(/^Ahorras/)).toBeVisible();
  // The offer belongs to another size, so the saving, the old price and the end date must all go.
  await page.getByRole('radio', { name: 'Grande' }).click();
  await expect(sheet.getByText(/^(Ahorras|Antes|Termina en)/)).toHaveCount(0);
});

test('a guest rings the bell of a sold-out card, signs in and is waiting', async ({ page, db }) => {
  const { variants } = sellOnly(db, samples.soldOutInAllColours);
  await page.goto(FEED);
  await button(page, 'Avísame cuando vuelva').click();
  await button(page, 'Continuar con Google').click();

  await expect(page.getByText('Te avisaremos')).toBeVisible();
  // The bell on a card stands for the whole product, so the customer has to be waiting for each of
  // its variants.
  expect([...db.stockAlerts.get(people.customer.id)!]).toEqual(expect.arrayContaining(variants.map(({ id }) => id)));
  await expect(page).toHaveURL(FEED);
});

test('every opening of the chooser leads to the same chat, and to the details', async ({ page, db, signIn }) => {
  const { id, slug, choose } = sellOnly(db, samples.plain);
  const threads = () => [...db.threads.values()].filter(({ product_id }) => product_id === id);
  await signIn('customer');
  await page.goto(FEED);

  // The second round has to find the thread of the first. A new one would make the list two
  // entries long and fail the comparison with the single address.
  for (const _opening of [1, 2]) {
    await choose(page);
    await button(page, 'Preguntar sobre el producto').click();
    await expect(page).toHaveURL(/\/messages\/./);
    expect(threads().map((thread) => `/messages/${thread.id}`)).toEqual([new URL(page.url()).pathname]);
    await expect(page.getByRole('dialog')).toBeHidden();
    await page.goBack();
  }
  await choose(page);
  await button(page.getByRole('dialog'), 'Detalles').click();
  await expect(page).toHaveURL(`/product/${slug}`);
});

test('a double tap saves and the ratings open, and only a single tap opens the product', async ({ page, db }) => {
  const { slug } = sellOnly(db, samples.soldOutInOneColour);
  // The page's timers must be replaced before it loads, so that they can be run forward later.
  await page.clock.install();
  await page.goto(FEED);
  const photo = page.locator('img[src*="flask"]').first();

  await photo.dblclick();
  await expect(button(page, 'Quitar de favoritos')).toBeVisible();

  await button(page, 'Ver cómo se reparten las calificaciones').click();
  await page
    .getByRole('dialog')
    .getByText(/ de 5$/)
    .click();
  await button(page, 'Cerrar').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  // A single tap may wait to see whether a second follows. Running a second's worth of timers
  // shows that none of the earlier taps opens the product late.
  await page.clock.runFor(1000);
  await expect(page).toHaveURL(FEED);

  await photo.click();
  await expect(page).toHaveURL(`/product/${slug}`);
});

test('the viewer turns by a drag, zooms by a click, and pans while it is zoomed', async ({ page }) => {
  await page.goto('/gallery?section=products');
  await button(page, 'Ver de cerca').click();
  const viewer = page.getByRole('dialog');
  const picture = viewer.locator('img').last();
  const box = async () => (await picture.boundingBox())!;
  // Drags from 250 to 120, about 130 pixels to the left. Hover takes a position inside the viewer
  // but the mouse takes one on the page, hence the viewer's own top is added to the 100.
  const dragLeft = async () => {
    await viewer.hover({ position: { x: 250, y: 100 } });
    await page.mouse.down();
    await page.mouse.move(120, (await viewer.boundingBox())!.y + 100, { steps: 6 });
    await page.mouse.up();
  };

  await expect(viewer).toBeVisible();
  await expect(viewer.locator('[aria-busy=true]')).toHaveCount(0); // the code for gestures is loaded
  await expect(picture).toHaveAttribute('src', /-0\.svg/);
  await dragLeft();
  await expect(picture).toHaveAttribute('src', /-1\.svg/);

  const { width } = await box();
  await viewer.click();
  // Polled until the zoom has finished. Zero digits allow a difference of less than half a pixel.
  await expect.poll(async () => (await box()).width).toBeCloseTo(2 * width, 0);
  const { x } = await box();
  // The same drag that turned the page before must now move the picture by more than 50 pixels and
  // leave its source alone.
  await dragLeft();
  await expect.poll(async () => (await box()).x).toBeLessThan(x - 50);
  await expect(picture).toHaveAttribute('src', /-1\.svg/);

  // Turning to another picture also has to undo the zoom, so the width returns to what it was.
  await button(viewer, 'Anterior').click();
  await expect(viewer).toBeVisible();
  await expect(viewer.locator('[aria-busy=true]')).toHaveCount(0); // the code for gestures is loaded
  await expect(picture).toHaveAttribute('src', /-0\.svg/);
  await expect.poll(async () => (await box()).width).toBeCloseTo(width, 0);
});
