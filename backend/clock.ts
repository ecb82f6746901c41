export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

type Waiting = { at: number; work: () => void };

const LONGEST_TIMER = 2 ** 31 - 1;

/** The backend's time in milliseconds. It runs normally, and tests can change it. */
export function createClock() {
  /** The earliest first. */
  let waiting: Waiting[] = [];
  let ahead = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let written = { at: NaN, text: '' };

  const now = () => Date.now() + ahead;

  /** Keeps the last text, since one change asks for the same time often. */
  function textOf(at: number) {
    if (written.at !== at) written = { at, text: new Date(at).toISOString() };
    return written.text;
  }

  function arm() {
    clearTimeout(timer);
    const [next] = waiting;
    if (!next) return;
    timer = setTimeout(
      () => {
        const kept = ahead;
        set(now());
        ahead = kept;
      },
      Math.min(Math.max(next.at - now(), 0), LONGEST_TIMER),
    );
    (timer as Partial<NodeJS.Timeout>).unref?.(); // doesn't keep the process alive
  }

  /** Moves the time, and runs the work that falls due until then, each at its own time. */
  function set(moment: number | string) {
    const end = new Date(moment).getTime();
    while (waiting[0] && waiting[0].at <= end) {
      const next = waiting.shift()!;
      ahead = next.at - Date.now();
      next.work();
    }
    ahead = end - Date.now();
    arm();
  }

  return {
    now,
    /** The time as in the contract, `later` milliseconds from now. */
    text: (later = 0) => textOf(now() + later),
    /** Whether the current time is within a period. A missing end sets no limit. */
    isWithin: (from: string | null, until: string | null) =>
      (!from || Date.parse(from) <= now()) && (!until || Date.parse(until) > now()),
    set,
    advance: (span: number) => set(now() + span),
    /** Runs `work` once after `span`. Returns a function that cancels it. */
    after(span: number, work: () => void) {
      const one = { at: now() + span, work };
      waiting.splice(waiting.findLastIndex(({ at }) => at <= one.at) + 1, 0, one);
      if (waiting[0] === one) arm();
      return () => void (waiting = waiting.filter((other) => other !== one));
    },
    stop() {
      waiting = [];
      clearTimeout(timer);
    },
  };
}

export type Clock = ReturnType<typeof createClock>;
