import { useEffect } from 'react';

import { atMidnight } from '@/core/format/dates';
import { sleepUntil } from '@/design/live/sleepUntil';
import { useNow } from '@/design/live/useNow';

/** A time today, in milliseconds. It is updated at midnight, since a page may stay mounted for days. */
export function useToday() {
  const { now, update } = useNow();
  useEffect(() => sleepUntil(atMidnight(new Date(now), 1), update), [now, update]);
  return now;
}
