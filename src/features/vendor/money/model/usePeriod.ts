import { useState } from 'react';

import type { InstantWindow } from '@/core/listFilters';
import { useIsFocused } from '@/core/router';

/** A chosen period, such as "this week", and its dates. They stay the same while the page is in front. */
export function usePeriod<Period>(first: Period, windowOf: (period: Period) => InstantWindow) {
  const inFront = useIsFocused();
  const fixed = (period: Period) => ({ period, window: windowOf(period), inFront });
  const [chosen, setChosen] = useState(() => fixed(first));
  // A tab stays mounted for days: set the dates anew when it comes to the front.
  if (chosen.inFront !== inFront) setChosen(fixed(chosen.period));
  return { period: chosen.period, window: chosen.window, choose: (period: Period) => setChosen(fixed(period)) };
}
