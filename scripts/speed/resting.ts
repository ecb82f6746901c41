// Counts the requests that each page, and the tabs opened before it, send in a minute without a signal.
import type { Page, Request } from '@playwright/test';

import { MINUTE } from '../../backend/clock';
import { addressOf } from '../../e2e/pages';
import { titleOf } from '../../tour/stops';
import { findRouter, openPage, withEveryPage } from './everyPage';
import { report } from './report';
import { startAt, untilSilent } from './slowPhone';

/** Moves the page's clock on by a minute, so that all timers within it run now. */
async function askedInAMinute(page: Page) {
  const asked: string[] = [];
  const note = (request: Request) => request.resourceType() === 'fetch' && asked.push(new URL(request.url()).pathname);
  page.on('request', note);
  await page.clock.fastForward(MINUTE);
  await untilSilent(page, 150);
  page.off('request', note);
  return asked;
}

async function main() {
  const asked: string[] = [];
  let pages = 0;
  await withEveryPage(async (page, db, stops) => {
    await page.clock.install();
    await startAt(page, '/');
    await findRouter(page);
    const home = new URL(page.url()).pathname;
    for (const stop of stops) {
      const address = addressOf(stop, db);
      if (address !== home) await openPage(page, address);
      await untilSilent(page, 300);
      // The first requests may still belong to the page's opening, or to an invoice that is authorised meanwhile.
      let requests = await askedInAMinute(page);
      for (let minute = 2; requests.length && minute <= 3; minute += 1) {
        await untilSilent(page, 2000);
        requests = await askedInAMinute(page);
      }
      asked.push(...requests.map((path) => `${titleOf(stop)}: ${path}`));
      pages += 1;
      await page.evaluate(`router.canDismiss() && router.dismissTo('${home}')`);
    }
  });
  report(`Requests in a minute at rest, on ${pages} pages`, asked.length, 0, '');
  for (const request of asked) console.log(`  ${request}`);
}

void main();
