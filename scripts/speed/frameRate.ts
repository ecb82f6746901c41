// How many pictures a slowed page draws, and how much work each takes.
import type { Browser, Page } from '@playwright/test';

const SLOWDOWN = 4;
/** Milliseconds between two pictures, at 60 a second, from which on one was missed. */
const LONG = 25;

export type Trace = { traceEvents: Event[] };
type Event = {
  name: string;
  ph: string;
  pid: number;
  tid: number;
  ts: number;
  tts: number;
  tdur?: number;
  args: { name?: string };
};

export async function slowed(page: Page) {
  await page.locator('[aria-label="Varelo"]:not(button)').first().waitFor({ state: 'hidden' }); // the intro
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  return { page, devtools };
}

/** While it scrolls down by `speed` a second, or up, or rests. */
export async function framesOf(
  browser: Browser,
  slow: Awaited<ReturnType<typeof slowed>>,
  speed: number,
  seconds: number,
) {
  const { page, devtools } = slow;
  await browser.startTracing(page, {
    categories: ['toplevel', 'devtools.timeline', 'disabled-by-default-devtools.timeline.frame'],
  });
  if (speed) {
    const distance = { yDistance: -speed * seconds, speed: Math.abs(speed), gestureSourceType: 'mouse' as const };
    await devtools.send('Input.synthesizeScrollGesture', { x: 195, y: 600, ...distance });
  } else {
    await page.waitForTimeout(seconds * 1000);
  }
  const trace: Trace = JSON.parse((await browser.stopTracing()).toString());
  await page.close();
  return readFrames(trace.traceEvents, seconds);
}

function readFrames(events: Event[], seconds: number) {
  const thread = ({ pid, tid }: Event) => `${pid} ${tid}`;
  const drawing = new Set(
    events
      .filter(({ name, args }) => name === 'thread_name' && /^(CrRendererMain|Compositor)$/.test(args.name ?? ''))
      .map(thread),
  );
  const drawn = events.filter(({ name }) => name === 'DrawFrame').map(({ ts }) => ts / 1000);
  const gaps = drawn.toSorted((a, b) => a - b).map((time, i, all) => (i ? time - all[i - 1]! : 0));
  const work = events.filter((event) => event.name === 'ThreadControllerImpl::RunTask' && drawing.has(thread(event)));
  return {
    'frames a second': Math.round(drawn.length / seconds),
    'long frames': gaps.filter((gap) => gap > LONG).length,
    'longest frame, ms': Math.round(Math.max(...gaps)),
    'work a frame, ms': Math.round((work.reduce((sum, { tdur = 0 }) => sum + tdur / 1000, 0) / drawn.length) * 10) / 10,
  };
}
