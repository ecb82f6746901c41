import type { Page } from '@playwright/test';

import { report } from './report';
import { traceSlowed } from './slowPhone';

const CATEGORIES = ['toplevel', 'disabled-by-default-devtools.timeline.frame'];
const A_FRAME = 16.7;

/** Layout units per second when somebody scrolls fast. */
export const DOWN = 2000;

/**
 * Reports the work per frame while the page scrolls down (or up, if `speed` is negative) or rests. Without a graphics
 * chip, a machine draws fewer frames per second, but the app's work per frame is the same.
 */
export async function reportFrames(what: string, page: Page, speed: number, seconds: number) {
  const devtools = await page.context().newCDPSession(page);
  const gesture = { x: 195, y: 600, yDistance: -speed * seconds, speed: Math.abs(speed) };
  const events = await traceSlowed(page, CATEGORIES, () =>
    speed
      ? devtools.send('Input.synthesizeScrollGesture', { ...gesture, gestureSourceType: 'mouse' })
      : page.waitForTimeout(seconds * 1000),
  );

  const thread = ({ pid, tid }: (typeof events)[number]) => `${pid} ${tid}`;
  const drawing = new Set(
    events
      .filter(({ name, args }) => name === 'thread_name' && /^(CrRendererMain|Compositor)$/.test(args.name ?? ''))
      .map(thread),
  );
  const tasks = events
    .filter((event) => event.name === 'ThreadControllerImpl::RunTask' && drawing.has(thread(event)))
    .map(({ tdur = 0 }) => tdur / 1000);
  const frames = events.filter(({ name }) => name === 'DrawFrame').length;
  const longest = tasks.reduce((most, one) => Math.max(most, one), 0);
  const remark = `${Math.round(frames / seconds)} frames a second, longest task ${Math.round(longest)} ms`;
  report(`Work a frame: ${what}`, tasks.reduce((sum, one) => sum + one, 0) / frames, A_FRAME, 'ms', remark);
}
