import { titleOf } from '../../tour/stops';
import { accessibilityFaults } from '../accessibility';
import { expect, test } from '../app';
import { addressOf, arriveAt, EVERY_PAGE, TEXT_KEY } from '../pages';

test.use({ viewport: { width: 390, height: 844 } });

/** The browser's console message about a refused request. */
const REFUSED = /^Failed to load resource/;

for (const stop of EVERY_PAGE)
  test(`${titleOf(stop)} opens without an error or a barrier`, async ({ page, db, signIn }) => {
    const errors: string[] = [];
    page.on('pageerror', ({ message }) => errors.push(message));
    page.on('console', (line) => line.type() === 'error' && !REFUSED.test(line.text()) && errors.push(line.text()));
    if (stop.who !== 'guest') await signIn(stop.who);
    await arriveAt(page, addressOf(stop, db));

    await expect.poll(() => accessibilityFaults(page), 'once all colours have come to rest').toEqual([]);
    expect(errors).toEqual([]);
    expect(await page.getByText(TEXT_KEY).allInnerTexts()).toEqual([]);
  });
