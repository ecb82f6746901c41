import { useState } from 'react';

import { leftInDoubt } from '@/core/failure';

/** Asks the backend for what a write leaves behind; anything falsy says that it isn't there. */
type Look<Found> = () => Promise<Found>;

/**
 * For writes that the backend would refuse or do again if they were repeated. One that got no answer is looked for, at
 * once and before each further try of the same `what`, and counts as done when it is found.
 */
export function useWrittenOnce() {
  // The look of the first try is kept, since it knows how things stood before.
  const [doubted] = useState(() => new Map<unknown, Look<unknown>>());

  return async <Answer, Found>(what: unknown, send: () => Promise<Answer>, look: Look<Found>) => {
    const lookIfDoubted = async () => doubted.get(what)?.();
    const answer =
      (await lookIfDoubted()) ||
      (await send().catch(async (failure: unknown) => {
        if (leftInDoubt(failure) && !doubted.has(what)) doubted.set(what, look);
        return (await lookIfDoubted().catch(() => null)) || Promise.reject(failure);
      }));
    doubted.delete(what);
    return answer as Answer | NonNullable<Found>;
  };
}
