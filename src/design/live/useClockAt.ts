import { useEffect } from 'react';

import { nextInstant } from '@/core/format/dates';
import { sleepUntil } from '@/design/live/sleepUntil';
import { useNow } from '@/design/live/useNow';

/** The current time in milliseconds. It is only updated when one of these instants is reached. */
export function useClockAt(instants: (string | null | undefined)[]) {
  const { now, update } = useNow();
  const next = nextInstant(instants, now);
  useEffect(() => {
    if (next !== null) return sleepUntil(next, update);
  }, [next, update]);
  return now;
}
