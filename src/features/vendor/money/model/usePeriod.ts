import { useState } from 'react';

import type { InstantWindow } from '@/core/listFilters';
import { useIsFocused } from '@/core/router';

/** A chosen period and its window, which doesn't move while it is looked at. */
export function usePeriod<Period>(first: Period, windowOf: (period: Period) => InstantWindow) {
  const inFront = useIsFocused();
  const fixed = (period: Period) => ({ period, window: windowOf(period), inFront });
  const [chosen, setChosen] = useState(() => fixed(first));
  // A tab is kept for days, and may come back in another week.
  if (chosen.inFront !== inFront) setChosen(fixed(chosen.period));
  return { period: chosen.period, window: chosen.window, choose: (period: Period) => setChosen(fixed(period)) };
}
