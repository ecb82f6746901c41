// Shared by the measurements. They use the latest web build, and measure the time of the page's own thread. A busy
// machine still makes it longer, since slowing down the CPU depends on the clock.
import { chromium, type Page } from '@playwright/test';

import type { Db } from '../../backend/db';
import { people, type Person } from '../../backend/people';
import { serve } from '../../backend/serve';
import { giveAccess, openSession } from '../../backend/sessions';
import { zoneOf } from '../../backend/zone';
import { mapBackendTo, UNGREETED } from '../../e2e/app';
import { serveSite } from '../../e2e/serveSite';
import { findBrowser } from '../browser.mjs';

/** With `SLOWDOWN=1`, a busy machine affects the results less. */
const SLOWDOWN = Number(process.env.SLOWDOWN ?? 4);

type Who = Person | 'guest';
export type WindowOf = (who: Who) => Promise<Page>;
type Measure = (page: Page, db: Db, windowOf: WindowOf) => Promise<void>;
type Event = {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  /** The thread's working time before the event (`tts`) and during it (`tdur`), in microseconds. */
  tts: number;
  tdur?: number;
  args: { name?: string };
};

/** Runs a measurement in a window of a phone's size, with a backend. `windowOf` opens windows for other people. */
export async function onAPhone(as: Who, measure: Measure, { build = 'dist/web', greeted = false } = {}) {
  const [backend, site] = await Promise.all([serve(0), serveSite(build)]);
  const { db } = backend;
  const browser = await chromium.launch({ executablePath: findBrowser(), args: [mapBackendTo(backend.port)] });

  async function windowOf(who: Who) {
    const viewport = { width: 390, height: 844 };
    const page = await browser.newPage({ baseURL: site.address, viewport, timezoneId: zoneOf(db) });
    if (!greeted) await page.addInitScript(UNGREETED);
    await page.addInitScript(
      (token) => {
        localStorage.setItem('varelo_installed', '1');
        if (token) sessionStorage.setItem('varelo_access_token', token);
      },
      who !== 'guest' && giveAccess(db, openSession(db, people[who])).access_token,
    );
    return page;
  }

  await measure(await windowOf(as), db, windowOf).finally(async () => {
    await browser.close();
    site.stop();
    backend.stop();
  });
}

/** Opens the app, and waits until the intro is over and the next pages are prefetched. */
export async function startAt(page: Page, address: string) {
  await page.goto(address);
  await page.getByRole('main').or(page.locator('svg').nth(20)).first().waitFor(); // the gallery has no `main`
  await page.locator('[aria-label="Varelo"]:not([role])').first().waitFor({ state: 'hidden' });
  await untilSilent(page, 1500);
}

/** Waits until no request has finished for `span` milliseconds. */
export async function untilSilent(page: Page, span: number) {
  const arrival = () => page.waitForEvent('requestfinished', { timeout: span }).catch(() => null);
  while (await arrival());
}

/** Does something with a slowed CPU, and returns the browser's trace events of these categories. */
export async function traceSlowed(page: Page, categories: string[], work: () => Promise<unknown>): Promise<Event[]> {
  const browser = page.context().browser()!;
  const devtools = await page.context().newCDPSession(page);
  await browser.startTracing(page, { categories });
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await work();
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  return JSON.parse((await browser.stopTracing()).toString()).traceEvents;
}

/** Returns a function for the times of a mark, in milliseconds of the page's thread. */
export async function marksOf(page: Page, work: () => Promise<unknown>) {
  const events = await traceSlowed(page, ['blink.user_timing'], work);
  return (mark: string) => events.filter(({ name }) => name === mark).map(({ tts }) => tts / 1000);
}

/** The median time from an event to the next drawn frame, in milliseconds. */
export async function timeOf(page: Page, event: string, actions: (() => Promise<void>)[]) {
  await page.evaluate(`addEventListener('${event}', (window.stamp ??= () => {
    performance.mark('asked');
    requestAnimationFrame(() => scheduler.postTask(() => performance.mark('shown'), { priority: 'user-blocking' }));
  }), true)`);
  const at = await marksOf(page, async () => {
    for (const action of actions) {
      await action();
      await page.waitForTimeout(700);
    }
  });
  return median(at('asked').map((asked, turn) => at('shown')[turn]! - asked));
}

export const median = (figures: number[]) => figures.toSorted((a, b) => a - b)[figures.length >> 1]!;
