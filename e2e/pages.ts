import { expect, type Page, type Request } from '@playwright/test';

import type { Db } from '../backend/db';
import { people } from '../backend/people';
import { allStops, type Stop } from '../tour/stops';
import { VISITS } from '../tour/visits';

/** A page counts as loaded after this many milliseconds without a request. */
const QUIET = 500;

/** A translation key, which is shown if its text is missing. */
export const TEXT_KEY = /^[a-z]\w*(\.[a-z]\w{3,})+$/;

/** Every page of the app, for each person for whom the tour opens it. */
export const EVERY_PAGE = allStops().filter(({ page, tabs }) => !tabs && !page.startsWith('/gallery'));

/** Prepares the backend for a page, and returns its address with the id of the page's first record. */
export function addressOf({ page, who }: Stop, db: Db) {
  const { prepare, ids, query } = VISITS[page] ?? {};
  const user = db.users.get(people[who === 'guest' ? 'customer' : who].id)!;
  prepare?.(db, user);
  return page.replace(/\[.+\]/, ids?.(db, user)[0] ?? 'any') + (query ? `?${query(db, user)}` : '');
}

/** Opens an address and waits until the page has loaded its data. */
export async function arriveAt(page: Page, address: string) {
  await page.goto(address, { waitUntil: 'commit' });
  // Playwright's "networkidle" comes too early on a slow start, and sometimes never on a page with a map.
  const open = new Set<Request>();
  let lastAnswer = Date.now();
  const answered = (request: Request) => {
    open.delete(request);
    lastAnswer = Date.now();
  };
  page.on('request', (request) => open.add(request));
  page.on('requestfinished', answered).on('requestfailed', answered);

  await page
    .getByRole('button')
    .or(page.getByRole('tab'))
    .or(page.getByRole('heading'))
    .filter({ visible: true })
    .first()
    .waitFor();
  lastAnswer = Date.now();
  await expect
    .poll(() => !open.size && Date.now() - lastAnswer > QUIET, { intervals: [100], timeout: 60_000 })
    .toBe(true);
}
