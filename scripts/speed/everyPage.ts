import type { Page } from '@playwright/test';

import type { Db } from '../../backend/db';
import { EVERY_PAGE } from '../../e2e/pages';
import { isWanted, type Stop } from '../../tour/stops';
import { VISITS } from '../../tour/visits';
import { onAPhone } from './slowPhone';

/**
 * Opens a window for each person and calls `visit` with that person's pages. Arguments of the command select pages as
 * for the tour.
 */
export async function withEveryPage(visit: (page: Page, db: Db, stops: Stop[]) => Promise<void>) {
  const wanted = process.argv.slice(2);
  const stops = EVERY_PAGE.filter(
    (stop) => !VISITS[stop.page]?.redirects && (!wanted.length || wanted.some((one) => isWanted(stop, one))),
  );
  for (const person of new Set(stops.map(({ who }) => who))) {
    const theirs = stops.filter(({ who }) => who === person);
    await onAPhone(person, async (page, db) => {
      db.clock.stop(); // otherwise planned changes would move orders on meanwhile
      await page.context().grantPermissions(['geolocation']);
      await visit(page, db, theirs);
    });
  }
}

/** Makes the app's router available as `router`, so that a page opens as it does from a button. */
export const findRouter = (page: Page) =>
  page.evaluate(`fetch(document.querySelector('script[src*="/entry-"]').src)
    .then((answer) => answer.text())
    .then((code) => void (window.router = __r(Number(/useImperativeApiEmitter=.*},(\\d+),\\[/.exec(code)[1])).router))`);

/**
 * Opens a page, and marks when its frame is first drawn (`framed`) and when no loader is visible any more (`filled`).
 */
export const openPage = (page: Page, address: string) =>
  page.evaluate(`(async () => {
  const onView = (selector) => [...document.querySelectorAll(selector)].filter(
    (one) => one.checkVisibility({ visibilityProperty: true }) && one.getBoundingClientRect().top < innerHeight);
  const [former] = onView('[role=main]');
  const framed = () => onView('[role=main]').some((one) => one !== former);
  const filled = () => framed() && !onView('[aria-busy=true], [role=progressbar]:not([aria-valuenow])').length;
  const painted = (mark) => scheduler.postTask(() => performance.mark(mark), { priority: 'user-blocking' });
  const end = performance.now() + 10000;
  const due = new Map(Object.entries({ framed, filled }));

  performance.mark('asked');
  router.navigate(${JSON.stringify(address)});
  while (due.size && performance.now() < end) {
    await new Promise(requestAnimationFrame);
    for (const [mark, holds] of due) if (holds() && due.delete(mark)) painted(mark);
  }
  await painted('over');
})()`);
