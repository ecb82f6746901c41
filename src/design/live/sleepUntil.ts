/**
 * Milliseconds between looks at the clock: timers stop while a phone sleeps, and don't notice when its clock is set.
 */
const LONGEST_TIMER = 60_000;

/** Calls `wake` once, at this time and never earlier. Returns a function that cancels it. */
export function sleepUntil(moment: number, wake: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const sleep = () => {
    timer = setTimeout(due, Math.min(Math.max(moment - Date.now(), 0), LONGEST_TIMER));
  };
  const due = () => (Date.now() < moment ? sleep() : wake());
  sleep();
  return () => clearTimeout(timer);
}
