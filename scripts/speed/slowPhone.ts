// What measurements share. They use the app that was built last; times are the page's thread's own, but slowing it
// down follows the clock, so a busy machine still makes them longer.
import { chromium, type Page } from '@playwright/test';

import type { Db } from '../../backend/db';
import { people, type Person } from '../../backend/people';
import { serve } from '../../backend/serve';
import { giveAccess, openSession } from '../../backend/sessions';
import { zoneOf } from '../../backend/zone';
import { mapBackendTo, UNGREETED } from '../../e2e/app';
import { serveSite } from '../../e2e/serveSite';
import { findBrowser } from '../browser.mjs';

/** With `SLOWDOWN=1` a busy machine spoils the figures less. */
const SLOWDOWN = Number(process.env.SLOWDOWN ?? 4);

type Who = Person | 'guest';
export type WindowOf = (who: Who) => Promise<Page>;
type Measure = (page: Page, db: Db, windowOf: WindowOf) => Promise<void>;
type Event = {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  /** The microseconds that its thread had worked by then, and those that it took of them. */
  tts: number;
  tdur?: number;
  args: { name?: string };
};

/** Lends a phone's window in which somebody is signed in, the backend behind it, and windows for others. */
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

/** Opens the app, and waits until its intro is over and the next pages have been fetched ahead. */
export async function startAt(page: Page, address: string) {
  await page.goto(address);
  await page.getByRole('main').or(page.locator('svg').nth(20)).first().waitFor(); // the gallery has only drawings
  await page.locator('[aria-label="Varelo"]:not([role])').first().waitFor({ state: 'hidden' });
  await untilSilent(page, 1500);
}

/** Until nothing has been asked for or has arrived for so many milliseconds. */
export async function untilSilent(page: Page, span: number) {
  const arrival = () => page.waitForEvent('requestfinished', { timeout: span }).catch(() => null);
  while (await arrival());
}

/** What the browser notes of these categories while something is done with the CPU slowed. */
export async function slowly(page: Page, categories: string[], work: () => Promise<unknown>): Promise<Event[]> {
  const browser = page.context().browser()!;
  const devtools = await page.context().newCDPSession(page);
  await browser.startTracing(page, { categories });
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await work();
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  return JSON.parse((await browser.stopTracing()).toString()).traceEvents;
}

/** The moments, in milliseconds of its thread, at which the page has set each of its marks. */
export async function marksOf(page: Page, work: () => Promise<unknown>) {
  const events = await slowly(page, ['blink.user_timing'], work);
  return (mark: string) => events.filter(({ name }) => name === mark).map(({ tts }) => tts / 1000);
}

/** The usual milliseconds from an event to the end of the next picture. */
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
  return usual(at('asked').map((asked, turn) => at('shown')[turn]! - asked));
}

export const usual = (figures: number[]) => figures.toSorted((a, b) => a - b)[figures.length >> 1]!;
