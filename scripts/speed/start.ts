// Compares how long the home page and a single screen with the same libraries work on a slow phone: until the first
// product is visible, and until they rest. Both start in turns, so that a busy machine affects both.
import { execSync } from 'node:child_process';
import { join } from 'node:path';

import type { Page } from '@playwright/test';

import type { Db } from '../../backend/db';
import { SAVE_DATA } from '../../e2e/app';
import { report } from './report';
import { onAPhone, traceSlowed, untilSilent, median, type WindowOf } from './slowPhone';

const FLOOR = 'dist/floor';
const TURNS = 5;
/** A longer task delays a frame. */
const A_FRAME = 16.7;

/** Products are links, and so is the text on the floor's screen. */
const MARK_FIRST_LINK = `requestAnimationFrame(function look() {
  const onView = ({ top, width }) => width && top < innerHeight;
  const found = [...document.querySelectorAll('[role=link]')].some((one) => onView(one.getBoundingClientRect()));
  found ? performance.mark('product') : requestAnimationFrame(look);
})`;

type Worked = Awaited<ReturnType<typeof start>>;
const MARKS = [
  ['product', 'its first product', 2],
  ['rest', 'it rests', 3],
] as const;

/** The milliseconds that a new page's thread has worked until each mark. */
async function start(windowOf: WindowOf) {
  const page = await windowOf('guest');
  await page.emulateMedia({ reducedMotion: 'reduce' }); // without the intro, which takes its own time
  await page.addInitScript(SAVE_DATA); // without prefetching
  await page.addInitScript(MARK_FIRST_LINK);
  const events = await traceSlowed(page, ['toplevel', 'blink.user_timing'], async () => {
    await page.goto('/');
    await page.getByRole('link').first().waitFor();
    await untilSilent(page, 1500);
  });
  await page.context().close();
  const product = events.find(({ name }) => name === 'product')!;
  const long = events.filter(
    ({ name, pid, tid, tdur = 0 }) =>
      name === 'ThreadControllerImpl::RunTask' && pid === product.pid && tid === product.tid && tdur / 1000 > A_FRAME,
  );
  const rest = Math.max(product.tts, ...long.map(({ tts, tdur = 0 }) => tts + tdur));
  return { product: Math.round(product.tts / 1000), rest: Math.round(rest / 1000) };
}

execSync(`npx expo export -p web --output-dir ${FLOOR}`, {
  env: { ...process.env, EXPO_OFFLINE: '1', EXPO_OVERRIDE_METRO_CONFIG: join(__dirname, 'floor.config.js') },
});

const inTurns = (appWindow: WindowOf) => async (_page: Page, _db: Db, floorWindow: WindowOf) => {
  const turns: { app: Worked; floor: Worked }[] = [];
  for (let turn = 0; turn < TURNS; turn += 1)
    turns.push({ floor: await start(floorWindow), app: await start(appWindow) });

  for (const [mark, what, limit] of MARKS) {
    const [app, floor] = (['app', 'floor'] as const).map((side) => median(turns.map((turn) => turn[side][mark])));
    const ratio = median(turns.map((turn) => turn.app[mark] / turn.floor[mark]));
    report(`The home until ${what}, beside one screen`, ratio, limit, 'x', `${app} ms beside ${floor} ms`);
  }
};

void onAPhone('guest', (_page, _db, windowOf) => onAPhone('guest', inTurns(windowOf), { build: FLOOR }));
