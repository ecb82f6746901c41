import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { apiStatus, mayHaveSucceeded } from '@/core/server/failure';
import { createRetry } from '@/core/server/retry';

/** Signed out, timed out, too many requests: the same request may succeed later. */
const TEMPORARY = [401, 408, 429];

/** Whether a retry would be refused, too. */
export const isRefusal = (failure: unknown) => !mayHaveSucceeded(failure) && !TEMPORARY.includes(apiStatus(failure)!);

/** Runs `merge` once for each account that signs in, and retries it until it succeeds or is refused. */
export function useMergeAtSignIn(accountId: string | undefined, merge: () => Promise<unknown>) {
  const [mergedFor, setMergedFor] = useState<string>();
  const retryNow = useRef(async () => {});
  const latestMerge = useEffectEvent(merge);

  useEffect(() => {
    if (!accountId) return;
    let signedOut = false;
    let running: Promise<void> | null = null;
    const retry = createRetry(begin);

    async function attempt() {
      const ended = await latestMerge().then(() => true, isRefusal);
      running = null;
      if (signedOut) return;
      if (!ended) return retry.later();
      retry.reset();
      setMergedFor(accountId);
    }
    function begin() {
      running = running ?? attempt();
      return running;
    }
    retryNow.current = begin;
    void begin();
    return () => {
      signedOut = true;
      retry.reset();
      retryNow.current = async () => {};
      setMergedFor(undefined);
    };
  }, [accountId]);

  return { ended: mergedFor === accountId, retryNow: () => retryNow.current() };
}
