/** Timers stand still while a phone sleeps and know nothing of a clock that is set: it is looked at this often. */
const LONGEST_TIMER = 60_000;

/** Wakes once, never early; gives the way to call it off. */
export function sleepUntil(moment: number, wake: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const sleep = () => {
    timer = setTimeout(due, Math.min(Math.max(moment - Date.now(), 0), LONGEST_TIMER));
  };
  const due = () => (Date.now() < moment ? sleep() : wake());
  sleep();
  return () => clearTimeout(timer);
}
