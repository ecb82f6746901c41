import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { apiStatus, mayHaveSucceeded } from '@/core/server/failure';
import { createRetry } from '@/core/server/retry';

/** They speak of the moment, and not of what was sent. */
const PASSING = [401, 408, 429];

/** Whether another try would end the same way. */
export const isRefusal = (failure: unknown) => !mayHaveSucceeded(failure) && !PASSING.includes(apiStatus(failure)!);

/** Runs `takeOver` for each account that comes, and again until it succeeds or is refused. */
export function useTakeOver(accountId: string | undefined, takeOver: () => Promise<unknown>) {
  const [settledFor, setSettledFor] = useState<string>();
  const tryNow = useRef(async () => {});
  const work = useEffectEvent(takeOver);

  useEffect(() => {
    if (!accountId) return;
    let left = false;
    let running: Promise<void> | null = null;
    const retry = createRetry(begin);

    async function attempt() {
      const settled = await work().then(() => true, isRefusal);
      running = null;
      if (left) return;
      if (!settled) return retry.later();
      retry.reset();
      setSettledFor(accountId);
    }
    function begin() {
      running = running ?? attempt();
      return running;
    }
    tryNow.current = begin;
    void begin();
    return () => {
      left = true;
      retry.reset();
      tryNow.current = async () => {};
      setSettledFor(undefined);
    };
  }, [accountId]);

  return { settled: settledFor === accountId, tryNow: () => tryNow.current() };
}
