// What measurements share. They use the app that `npm test` has built; times are the thread's own, so a busy machine adds little.
import { chromium, type Page } from '@playwright/test';

import type { Db } from '../../backend/db';
import { people, type Person } from '../../backend/people';
import { serve } from '../../backend/serve';
import { giveAccess, openSession } from '../../backend/sessions';
import { zoneOf } from '../../backend/zone';
import { mapBackendTo, UNGREETED } from '../../e2e/app';
import { serveSite } from '../../e2e/serveSite';
import { findBrowser } from '../browser.mjs';

const SLOWDOWN = 4;

type Stamp = { name: string; tts: number; args: { data?: { message?: string } } };

/** Lends a phone's window in which somebody is signed in, and the backend behind it. */
export async function onAPhone(as: Person | 'guest', measure: (page: Page, db: Db) => Promise<void>) {
  const [backend, site] = await Promise.all([serve(0), serveSite('dist/web')]);
  const browser = await chromium.launch({ executablePath: findBrowser(), args: [mapBackendTo(backend.port)] });
  const page = await browser.newPage({
    baseURL: site.address,
    viewport: { width: 390, height: 844 },
    timezoneId: zoneOf(backend.db),
  });
  await page.addInitScript(UNGREETED);
  await signIn(page, backend.db, as);
  await measure(page, backend.db).finally(async () => {
    await browser.close();
    site.stop();
    backend.stop();
  });
}

export async function signIn(page: Page, db: Db, as: Person | 'guest') {
  await page.addInitScript(
    (token) => {
      localStorage.setItem('varelo_installed', '1');
      if (token) sessionStorage.setItem('varelo_access_token', token);
    },
    as !== 'guest' && giveAccess(db, openSession(db, people[as])).access_token,
  );
}

/** The usual milliseconds from an event to the end of the next picture. */
export async function timeOf(page: Page, event: string, actions: (() => Promise<void>)[]) {
  await page.evaluate(`addEventListener('${event}', (window.stamp ??= () => {
    console.timeStamp('asked');
    requestAnimationFrame(() => scheduler.postTask(() => console.timeStamp('shown'), { priority: 'user-blocking' }));
  }), true)`);
  const browser = page.context().browser()!;
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await browser.startTracing(page, { categories: ['devtools.timeline'] });
  for (const action of actions) {
    await action();
    await page.waitForTimeout(1500);
  }
  const events: Stamp[] = JSON.parse((await browser.stopTracing()).toString()).traceEvents;
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });

  const stamps = (message: string) => events.filter(({ args }) => args.data?.message === message).map(({ tts }) => tts);
  const shown = stamps('shown');
  const times = stamps('asked').map((asked, at) => Math.round((shown[at]! - asked) / 1000));
  return `${times.toSorted((a, b) => a - b)[times.length >> 1]} ms (${times.join(', ')})`;
}
