/*
 * Steps through a list on an interval that runs only while the hook is live and there are at least
 * two items.
 */
import { useEffect, useState } from 'react';

import { useLive } from '@/design/live/useLive';

/** One item after the other, each shown for `every` ms. */
export function useRotating<T>(items: readonly T[], every: number): T | undefined {
  const [steps, setSteps] = useState(0);
  const live = useLive();
  const { length } = items;
  useEffect(() => {
    if (length < 2 || !live) return;
    const timer = setInterval(() => setSteps((step) => step + 1), every);
    return () => clearInterval(timer);
  }, [length, every, live]);
  // `steps` only grows and the remainder wraps it: with three items, step 3 shows the first again.
  // An empty list gives undefined.
  return items[steps % length];
}
