import { useState } from 'react';

import type { InstantWindow } from '@/core/listFilters';
import { useToday } from '@/design/live/useToday';

/** A chosen period, such as "this week", and its dates, which move on at midnight. */
export function usePeriod<Period>(first: Period, windowOf: (period: Period, now: Date) => InstantWindow) {
  const [period, choose] = useState(first);
  return { period, window: windowOf(period, new Date(useToday())), choose };
}
