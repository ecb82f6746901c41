import { useEffect } from 'react';

import { sleepUntil } from '@/features/merch/model/sleepUntil';
import { useNow } from '@/features/merch/model/useNow';
import { nextInstant } from '@/features/merch/rules/offerClocks';

/** The time, in milliseconds, which moves on only when one of the instants comes. */
export function useClockAt(instants: (string | null | undefined)[]) {
  const { now, look } = useNow();
  const next = nextInstant(instants, now);
  useEffect(() => {
    if (next !== null) return sleepUntil(next, look);
  }, [next, look]);
  return now;
}
