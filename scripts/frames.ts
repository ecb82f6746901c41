// Tells how smoothly a long list scrolls and many faces live on a slow phone: `npx tsx scripts/frames.ts`.
// A machine without a graphics chip draws fewer pictures a second; the work a frame is the app's own part of it.
import { execSync } from 'node:child_process';

import { type Browser, chromium } from '@playwright/test';

import type { Db } from '../backend/db';
import { chatter, pastChats } from '../backend/history/chats';
import { serve } from '../backend/serve';
import { mapBackendTo, UNGREETED } from '../e2e/app';
import { serveSite } from '../e2e/serveSite';
import { findBrowser } from './browser.mjs';
import { framesOf, slowed, type Trace } from './speed/frameRate';
import { signIn } from './speed/slowPhone';

const FOLDER = 'dist/web';
const PHONE = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2 };
const SECONDS = 5;
const SPEED = 2000;
/** The seconds that it takes at that speed to pass the sections and a hundred rows. */
const THROUGH_THE_HOME = 25;
const CHAT_LINES = 1000;
const THROUGH_THE_CHAT = 32;

/** A spin and the fall of its confetti. */
const SPIN_SECONDS = 8.5;

async function slowPage(browser: Browser, address: string) {
  const page = await browser.newPage(PHONE);
  await page.addInitScript(UNGREETED);
  await page.goto(address);
  await page.locator('svg').nth(20).waitFor(); // not before the page is full
  return slowed(page);
}

const measure = async (browser: Browser, address: string, scrolls: boolean, seconds = SECONDS) =>
  framesOf(browser, await slowPage(browser, address), scrolls ? SPEED : 0, seconds);

/** From its end backwards, with the older pages coming in on the way. */
async function measureChat(browser: Browser, site: string, db: Db) {
  const thread = db.threads.get(pastChats.long)!;
  chatter(db, thread, CHAT_LINES - thread.messages.length);
  const page = await browser.newPage(PHONE);
  await signIn(page, db, 'customer');
  await page.goto(`${site}/messages/${thread.id}`);
  await page.getByText(`(${CHAT_LINES})`).waitFor();
  return framesOf(browser, await slowed(page), -SPEED, THROUGH_THE_CHAT);
}

async function spinTheWheel(browser: Browser, home: string, db: Db) {
  const page = await browser.newPage(PHONE);
  await signIn(page, db, 'customer');
  await page.goto(home);
  const spin = page.getByRole('button', { name: 'Girar' }).last();
  await spin.waitFor();
  const slow = await slowed(page);
  await spin.click();
  return framesOf(browser, slow, 0, SPIN_SECONDS);
}

/** The work from a tap on the home's banner until the page stands, and until it shows its product. */
async function openProduct(browser: Browser, home: string) {
  const { page } = await slowPage(browser, home);
  await page.waitForTimeout(2 * SECONDS * 1000); // the next pages are fetched ahead meanwhile
  await browser.startTracing(page, { categories: ['blink.user_timing'] });
  await page.getByText('Ver oferta', { exact: true }).evaluate(async (banner: HTMLElement) => {
    performance.mark('tapped');
    banner.click();
    for (const label of ['Volver', 'Dónde estás']) {
      do await new Promise(requestAnimationFrame);
      while (!document.querySelector(`[aria-label="${label}"]`));
      performance.mark(label);
    }
  });
  const { traceEvents }: Trace = JSON.parse((await browser.stopTracing()).toString());
  await page.close();
  const workedAt = (mark: string) => traceEvents.find(({ name }) => name === mark)!.tts / 1000;
  const until = (mark: string) => Math.round(workedAt(mark) - workedAt('tapped'));
  return { 'first drawing, ms': until('Volver'), 'with the product, ms': until('Dónde estás') };
}

async function main() {
  execSync(`expo export -p web --output-dir ${FOLDER}`, {
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_PUBLIC_GALLERY: 'on' },
  });
  const site = await serveSite(FOLDER);
  const backend = await serve(0);
  const browser = await chromium.launch({ executablePath: findBrowser(), args: [mapBackendTo(backend.port)] });
  const gallery = (section: string) => `${site.address}/gallery?section=${section}`;
  console.table({
    'a thousand rows, scrolled': await measure(browser, gallery('long-list'), true),
    'product cards, scrolled': await measure(browser, gallery('feed'), true),
    'product cards, at rest': await measure(browser, gallery('feed'), false),
    'forty living faces': await measure(browser, gallery('forty-faces'), false),
    'the home, at rest': await measure(browser, site.address, false),
    'the home, through 200 products under the dock': await measure(browser, site.address, true, THROUGH_THE_HOME),
    'a spin with its confetti': await spinTheWheel(browser, site.address, backend.db),
    'a chat, back through 1,000 lines': await measureChat(browser, site.address, backend.db),
  });
  console.table({ "a product's page": await openProduct(browser, site.address) });
  await browser.close();
  site.stop();
  backend.stop();
}

void main();
