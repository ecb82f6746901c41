/** About 25 days, beyond which a timer would run out at once. */
const LONGEST_TIMER = 2 ** 31 - 1;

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
