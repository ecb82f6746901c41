const FIRST_WAIT = 1000;
const LONGEST_WAIT = 30_000;

/** `later` calls `work` after a wait that doubles each time, from 1 s up to 30 s; `reset` begins with 1 s again. */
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
    reset() {
      clearTimeout(timer);
      timer = undefined;
      wait = FIRST_WAIT;
    },
  };
}
