import { useEffect } from 'react';

import { sleepUntil } from '@/design/live/sleepUntil';
import { useNow } from '@/design/live/useNow';

/** The current time in milliseconds, updated every minute. */
export function useMinutes() {
  const { now, update } = useNow();
  useEffect(() => sleepUntil(now + 60_000, update), [now, update]);
  return now;
}
