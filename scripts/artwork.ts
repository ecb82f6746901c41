// Draws the app's icons and splash images from the brand's marks and colours: `npx tsx scripts/artwork.ts`.
import { copyFileSync, readFileSync, writeFileSync } from 'node:fs';

import { chromium, type Page } from '@playwright/test';

import { brand, BRAND_WORDMARK } from '../src/design/tokens/brand';
import { BRAND_MARK, COMPANY_MARK, companyMarkColours, markColours } from '../src/design/tokens/marks';
import { type ColorMode, palettes } from '../src/design/tokens/palette';
import { LOCKUP_BOX, WORDMARK_FRAMES } from '../src/shell/launch/splashArt';
import { about } from '../src/texts/es/about';
import { findBrowser } from './browser.mjs';

/**
 * The drawing page is filled by setContent and has no folder to load files from, so the fonts
 * travel inside the style sheet as base64. The path is relative, so the script must start in the
 * repository's root.
 */
const font = (path: string) => readFileSync(`node_modules/@expo-google-fonts/${path}.ttf`).toString('base64');
const STYLE = `<style>
  @font-face { font-family: Name; src: url(data:font/ttf;base64,${font('plus-jakarta-sans/800ExtraBold/PlusJakartaSans_800ExtraBold')}) }
  @font-face { font-family: Text; src: url(data:font/ttf;base64,${font('archivo/500Medium/Archivo_500Medium')}) }
  body { margin: 0 }
  body > svg { display: block; width: 100vw; height: 100vh }
  text { text-rendering: geometricPrecision }
</style>`;

type Box = { x: number; y: number; width: number; height: number };

/** An SVG that shows the part `box` of a drawing. */
const picture = (box: Box, drawn: string, place = '') =>
  `<svg ${place} viewBox="${box.x} ${box.y} ${box.width} ${box.height}" preserveAspectRatio="none">${drawn}</svg>`;

/**
 * Turns the parts of the brand's mark into SVG in the order of the list, so a later part covers an
 * earlier one. Every tone other than `main` takes the soft colour.
 */
function mark({ main, soft }: { main: string; soft: string }) {
  const parts = BRAND_MARK.parts.map((part) => {
    const color = part.tone === 'main' ? main : soft;
    if (part.shape === 'path') return `<path d="${part.d}" fill="${color}"/>`;
    // A ring's stroke straddles the edge of its square, so half of its width lies outside `size`.
    const paint =
      part.shape === 'ring' ? `fill="none" stroke="${color}" stroke-width="${part.stroke}"` : `fill="${color}"`;
    return `<rect x="${part.x}" y="${part.y}" width="${part.size}" height="${part.size}" rx="${part.radius}" ${paint}/>`;
  });
  return parts.join('');
}

/** The name is as tall as the mark beside it, and both are centred in their box. */
const NAME = { x: 104, baseline: 54.3, size: 59 };
/**
 * Moves only the mark; the name has its own x in the same box. Changing one of the two alone
 * changes the gap between them.
 */
const MARK_SHIFT = 25;

/** `rises` moves each letter up by its value. */
function name(mode: ColorMode, rises: number[] = []) {
  const { lead, accent, letterSpacing } = BRAND_WORDMARK;
  // SVG adds up `dy` from letter to letter, so each step is the difference from the letter before,
  // and up is negative. Rises of 10, 4 and 0 give steps of -10, 6 and 4, which put the letters at
  // -10, -4 and 0.
  const steps = rises.map((rise, i) => (rises[i - 1] ?? 0) - rise);
  // `from` is where the text starts in the whole name, so the accent goes on with the steps after
  // those of the lead. Rises are therefore counted over lead and accent together.
  const part = (text: string, from: number, color: string) =>
    `<tspan fill="${color}" dy="${steps.slice(from, from + text.length).join(' ')}">${text}</tspan>`;
  return `<text x="${NAME.x}" y="${NAME.baseline}" font-family="Name" font-size="${NAME.size}" letter-spacing="${letterSpacing}">${part(lead, 0, palettes[mode].text)}${part(accent, lead.length, palettes[mode].primary)}</text>`;
}

const lockup = (mode: ColorMode) =>
  picture(LOCKUP_BOX, `<g transform="translate(${MARK_SHIFT})">${mark(markColours(mode))}</g>${name(mode)}`);

/** The letters roll up and out one after the other, and come back in from below. */
function wipe(mode: ColorMode) {
  const { area, count, columns } = WORDMARK_FRAMES;
  const letters = brand.brand.name.split('');
  const turn = 54; // slightly more than the height of the letters
  const lag = 0.09;
  // Each letter starts `lag` after the one before, and this is the share of time left for one
  // letter, so that the last ends exactly at 1. Six letters get 0.55 each, and the last runs from
  // 0.45 to 1. It stays above zero for at most twelve letters.
  const length = 1 - lag * (letters.length - 1);
  // Starts and ends slowly: a quarter of the time covers 0.0625 of the way, three quarters cover
  // 0.9375, and both halves meet at 0.5.
  const eased = (t: number) => (t < 0.5 ? 4 * t ** 3 : 1 - (2 - 2 * t) ** 3 / 2);
  const frames = Array.from({ length: count }, (_, frame) => {
    const rises = letters.map((_letter, i) => {
      // Dividing by `count - 1` puts the first frame at 0 and the last at 1, so the sheet begins
      // and ends with the name at rest. The clamp below holds a letter still before its start and
      // after its end.
      const share = (frame / (count - 1) - i * lag) / length;
      return turn * eased(Math.min(1, Math.max(0, share)));
    });
    // A clear line above and below separates the frames.
    const box = { ...area, y: area.y + 1, height: area.height - 2 };
    // Frames fill a row from left to right and then go on in the next. The extra 1 matches the
    // line cut from the top of `box`.
    const [x, y] = [(frame % columns) * area.width, Math.floor(frame / columns) * area.height + 1];
    // Two copies of the name move together, the second lower by `turn`. At a rise of 0 the first
    // is in place; at a rise of 54 the second has taken its place. The nested SVG clips whatever
    // lies outside its frame.
    const drawn = [0, turn].map((below) =>
      name(
        mode,
        rises.map((rise) => rise - below),
      ),
    );
    return picture(box, drawn.join(''), `x="${x}" y="${y}" width="${box.width}" height="${box.height}"`);
  });
  // A last row that is only partly filled still counts: ten frames in four columns need three
  // rows.
  const sheet = { x: 0, y: 0, width: columns * area.width, height: Math.ceil(count / columns) * area.height };
  return picture(sheet, frames.join(''));
}

/**
 * Sets the company's mark above its line of text. The mark is 26 units wide and starts at 87, so
 * its middle is at 100, where the text is centred too.
 */
function branding(mode: ColorMode) {
  const { left, right } = companyMarkColours(mode);
  const line = about.madeByLine.replace('{{company}}', about.company);
  return picture(
    { x: 0, y: 0, width: 200, height: 80 },
    `<g transform="translate(87 14) scale(${26 / COMPANY_MARK.canvas})"><path d="${COMPANY_MARK.left}" fill="${left}"/><path d="${COMPANY_MARK.right}" fill="${right}"/></g>
     <text x="100" y="62" text-anchor="middle" font-family="Text" font-size="12" fill="${palettes[mode].textMuted}">${line}</text>`,
  );
}

/**
 * The last two digits of `soft` are its opacity: A6 is 166 of 255, about 65%.
 */
const WHITE = { main: '#FFFFFF', soft: '#FFFFFFA6' };
const [from, to] = brand.brand.gradient.light;
const icon = `<defs><linearGradient id="blue" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>
  <rect x="-16" y="-16" width="96" height="96" fill="url(#blue)"/>${mark(WHITE)}`;
/** Launchers may crop everything outside the middle two thirds. */
const WIDE = { x: -26, y: -26, width: 116, height: 116 };

/**
 * Renders a drawing at exactly this size in pixels. `picture` doesn't keep proportions, so width
 * and height must have the ratio of the drawing's box or it comes out stretched. Without the wait
 * for the fonts, the name could be drawn in a fallback font.
 */
async function draw(page: Page, width: number, height: number, drawn: string) {
  await page.setViewportSize({ width, height });
  await page.setContent(STYLE + drawn);
  await page.evaluate(() => document.fonts.ready);
  return page.screenshot({ omitBackground: true });
}

/** WebP looks the same at a quarter of the size, which speeds up a first visit. */
async function asWebp(page: Page, png: Buffer) {
  const address = await page.evaluate(
    async (source) => {
      const image = new Image();
      image.src = source;
      // A canvas draws nothing from an image that hasn't loaded yet.
      await image.decode();
      const canvas = Object.assign(document.createElement('canvas'), { width: image.width, height: image.height });
      canvas.getContext('2d')!.drawImage(image, 0, 0);
      return canvas.toDataURL('image/webp', 1);
    },
    `data:image/png;base64,${png.toString('base64')}`,
  );
  // A data URL holds its content after the first comma.
  return Buffer.from(address.split(',')[1]!, 'base64');
}

const save = (file: string, drawn: Buffer) => writeFileSync(`assets/${file}`, drawn);

async function main() {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage();
  save('icon.png', await draw(page, 1024, 1024, picture({ x: -16, y: -16, width: 96, height: 96 }, icon)));
  // The front layer has no background of its own, so the picture stays transparent around the
  // mark. All three boxes for the mark have their centre at 32, 32.
  save('icon-front.png', await draw(page, 1024, 1024, picture(WIDE, mark(WHITE))));
  save('notice.png', await draw(page, 96, 96, picture({ x: 4, y: 4, width: 56, height: 56 }, mark(WHITE))));
  for (const mode of ['light', 'dark'] as const) {
    const ending = mode === 'dark' ? '-dark' : '';
    save(`splash-lockup${ending}.png`, await draw(page, 750, 120, lockup(mode)));
    copyFileSync(`assets/splash-lockup${ending}.png`, `public/splash-lockup${ending}.png`); // for index.html
    // Four pixels a unit, the density of Android's xxxhdpi folder. `scripts/manifest.mjs` compares
    // this file byte by byte with the Android project, so a changed drawing needs a new prebuild.
    save(`splash-branding${ending}.png`, await draw(page, 800, 320, branding(mode)));
    // This size has to follow the sheet: another number of frames or columns, or another area,
    // needs other pixels here.
    save(`splash-wipe${ending}.webp`, await asWebp(page, await draw(page, 4095, 768, wipe(mode))));
  }
  await browser.close();
}

void main();
