type Work = (...values: unknown[]) => unknown;
type Timer = { at: number; every?: number; work: () => unknown };

/** An app at rest never has this many timers in one wait. */
const MOST_TURNS = 3000;

export class Restless extends Error {
  override message = 'the app never comes to rest';
}

/** A phone's clock, which only moves during `pass`. `guarded` runs the timers' work. */
export function createClock(guarded: (work: () => unknown) => void) {
  const timers = new Map<number, Timer>();
  let now = 0;
  let count = 0;
  let busy: Promise<unknown> | undefined;

  const timer =
    (repeats: boolean) =>
    (work: Work, wait = 0, ...values: unknown[]) => {
      const span = Math.max(wait || 0, repeats ? 1 : 0);
      timers.set(++count, { at: now + span, every: repeats ? span : undefined, work: () => work(...values) });
      return count;
    };
  const after = timer(false);
  const cancel = (id?: number) => void timers.delete(id ?? 0);

  /** Calls `watch` before each timer. It can throw to end the wait. */
  async function pass(span: number, watch: () => void) {
    const end = now + span;
    for (let turns = 0; turns < MOST_TURNS; turns++) {
      await busy;
      await new Promise(setImmediate); // lets promises settle
      watch();
      const due = [...timers].filter(([, { at }]) => at <= end);
      if (due.length === 0) return void (now = end);
      const [id, next] = due.reduce((first, other) => (other[1].at < first[1].at ? other : first));
      now = next.at;
      if (next.every) next.at += next.every;
      else timers.delete(id);
      guarded(next.work);
    }
    throw new Restless();
  }

  return {
    now: () => now,
    after,
    cancel,
    pass,
    /** Starts real work after `span`. The clock stands still until it is done, so that every run is the same. */
    outside: <Result>(span: number, work: () => Promise<Result>) =>
      new Promise<Result>((resolve, reject) => after(() => (busy = work().then(resolve, reject)), span)),
    globals: {
      setTimeout: after,
      setInterval: timer(true),
      requestAnimationFrame: (work: Work) => after(() => work(now), 16),
      clearTimeout: cancel,
      clearInterval: cancel,
      cancelAnimationFrame: cancel,
      nativePerformanceNow: () => now,
    },
  };
}

export type Clock = ReturnType<typeof createClock>;
