const FIRST_WAIT = 1000;
const LONGEST_WAIT = 30_000;

/** Does something again after 1 s, 2 s, 4 s … 30 s, each time that is asked for; at rest it starts over. */
export function createRetry(work: () => unknown) {
  let wait = FIRST_WAIT;
  let timer: ReturnType<typeof setTimeout> | undefined;

  return {
    pending: () => timer !== undefined,
    later() {
      if (timer) return;
      timer = setTimeout(() => {
        timer = undefined;
        void work();
      }, wait);
      wait = Math.min(2 * wait, LONGEST_WAIT);
    },
    rest() {
      clearTimeout(timer);
      timer = undefined;
      wait = FIRST_WAIT;
    },
  };
}
