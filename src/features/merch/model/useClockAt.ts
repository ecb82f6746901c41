import { useEffect, useState } from 'react';

import { sleepUntil } from '@/features/merch/model/sleepUntil';
import { nextInstant } from '@/features/merch/rules/offerClocks';

/** The time, in milliseconds, which moves on only when one of the instants comes. */
export function useClockAt(instants: (string | null | undefined)[]) {
  const [now, setNow] = useState(() => Date.now());
  const next = nextInstant(instants, now);
  useEffect(() => {
    if (next !== null) return sleepUntil(next, () => setNow(Date.now()));
  }, [next]);
  return now;
}
