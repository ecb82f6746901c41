// Takes screenshots of every page, narrow and wide, light and dark, into dist/pictures, with a page that shows them
// side by side: `npx tsx scripts/pictures.ts ['/admin*' …]`. With `--readme` it takes those of the README instead.
import { mkdirSync, writeFileSync } from 'node:fs';

import { addressOf, arriveAt, EVERY_PAGE } from '../e2e/pages';
import { isWanted, type Stop, titleOf } from '../tour/stops';
import { onAPhone } from './speed/slowPhone';

type Look = { width: number; theme: string; enlarged?: boolean };

const FOLDER = 'dist/pictures';
const PHONE = { width: 390, theme: 'light' };
/**
 * Seven looks a page: three widths in two themes, and the enlarged one. That one must stay last of
 * its theme, because its styles remain on the page until the next load.
 */
const LOOKS: Look[] = [
  ...[320, 390, 1280].flatMap((width) => ['light', 'dark'].map((theme) => ({ width, theme }))),
  { ...PHONE, enlarged: true },
];
/**
 * The keys are the roles that visit the pages, and also name the files in `docs`.
 */
const OF_THE_README = { customer: '/', vendor: '/vendor', courier: '/courier/available', admin: '/admin/sales' };

/** Enlarges texts as a phone's font setting does. `Text` then allows half as many more lines. */
function enlarge() {
  const texts = [...document.querySelectorAll<HTMLElement>('[dir=auto], input')];
  // All styles are read before any is changed. Otherwise a text inside another could read a size
  // that is already enlarged: 16px would become 24px and then 36px.
  const looks = texts.map((text) => {
    const { fontSize, lineHeight, textOverflow, webkitLineClamp } = getComputedStyle(text);
    // `lines` is false for a text that isn't cut. A cut text without a clamp counts as one line
    // and gets two; a clamp of 3 becomes 5.
    const isCut = textOverflow === 'ellipsis' && text.tagName !== 'INPUT';
    return { text, fontSize, lineHeight, lines: isCut && (Number(webkitLineClamp) || 1) };
  });
  for (const { text, fontSize, lineHeight, lines } of looks) {
    text.style.fontSize = `${parseFloat(fontSize) * 1.5}px`;
    // A line height of `normal` gives no number, and the browser ignores the invalid value, so it
    // stays `normal`.
    text.style.lineHeight = `${parseFloat(lineHeight) * 1.5}px`;
    if (lines)
      text.style.cssText += `display: -webkit-box; -webkit-box-orient: vertical; white-space: normal; -webkit-line-clamp: ${Math.ceil(lines * 1.5)}`;
  }
}

/**
 * Every run of signs becomes one dash and the first character is dropped: a title `/admin/sales`
 * would give `admin-sales.390-dark.png`. Without `-large`, the enlarged look would overwrite the
 * usual one.
 */
const fileOf = (stop: Stop, { width, theme, enlarged }: Look) =>
  `${titleOf(stop).replaceAll(/\W+/g, '-').slice(1)}.${width}-${theme}${enlarged ? '-large' : ''}.png`;

const take = (stop: Stop, looks: Look[], pathOf: (look: Look) => string) =>
  onAPhone(stop.who, async (page, db) => {
    const address = addressOf(stop, db);
    await page.context().grantPermissions(['geolocation']);
    await page.emulateMedia({ reducedMotion: 'reduce' });
    // The page is loaded once per theme, and the looks of that theme only resize it.
    for (const theme of new Set(looks.map((look) => look.theme))) {
      // Set before the app's scripts run, so the page is drawn in this theme from the start.
      await page.addInitScript((mode) => localStorage.setItem('varelo_theme', mode), theme);
      await arriveAt(page, address);
      for (const look of looks.filter((one) => one.theme === theme)) {
        await page.setViewportSize({ width: look.width, height: 844 });
        // Time for the layout to settle at its new width. Texts are enlarged after it, as their
        // styles depend on the width.
        await page.waitForTimeout(300);
        if (look.enlarged) await page.evaluate(enlarge);
        await page.screenshot({ path: pathOf(look) });
      }
    }
  });

async function takeAll(wanted: string[]) {
  // Without patterns every page is taken; otherwise one matching pattern is enough.
  const stops = EVERY_PAGE.filter((stop) => !wanted.length || wanted.some((one) => isWanted(stop, one)));
  mkdirSync(FOLDER, { recursive: true });
  for (const stop of stops) await take(stop, LOOKS, (look) => `${FOLDER}/${fileOf(stop, look)}`);
  // The index lies in the same folder as the pictures, so plain file names lead to them. They are
  // shown at half of their 844 pixels.
  const rows = stops.map(
    (stop) =>
      `<h2>${titleOf(stop)}</h2>${LOOKS.map((look) => `<img height=422 src="${fileOf(stop, look)}">`).join(' ')}`,
  );
  writeFileSync(`${FOLDER}/index.html`, rows.join('\n'));
  console.log(`See ${FOLDER}/index.html`);
}

async function takeForTheReadme() {
  // Each role gets one look, as the path doesn't depend on it and a second would overwrite the
  // first.
  for (const [who, page] of Object.entries(OF_THE_README))
    await take(
      EVERY_PAGE.find((stop) => stop.who === who && stop.page === page)!,
      [PHONE],
      () => `docs/${who}.png`,
    );
}

// With `--readme` any patterns are ignored. The first two arguments are Node and the script
// itself.
void (process.argv.includes('--readme') ? takeForTheReadme() : takeAll(process.argv.slice(2)));
