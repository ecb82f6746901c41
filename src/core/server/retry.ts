const FIRST_WAIT = 1000;
const LONGEST_WAIT = 30_000;

/** Each `later` calls `work` after twice the wait of the one before, from 1 s up to 30 s; `rest` starts over. */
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
