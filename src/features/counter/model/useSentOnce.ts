import { useRef } from 'react';

import type { CounterSale } from '@/api/types/counterSale';
import { leftInDoubt } from '@/core/failure';

type Attempt = { id: string; body: object };

/**
 * Sends a sale or a return under the id that was made for it. The backend knows a repeat only by the very same body, so
 * before one that has changed since an attempt with an unknown end, `find` looks whether that one was recorded.
 */
export function useSentOnce<Sent extends Attempt>() {
  const doubted = useRef<Sent>(null);

  return async (attempt: Sent, send: () => Promise<CounterSale>, find: () => Promise<CounterSale | null>) => {
    const earlier = doubted.current;
    if (earlier?.id === attempt.id && JSON.stringify(earlier.body) !== JSON.stringify(attempt.body)) {
      const recorded = await find();
      if (recorded) return { ...earlier, sale: recorded };
    }
    const sale = await send().catch((failure: unknown) => {
      if (leftInDoubt(failure)) doubted.current = attempt;
      throw failure;
    });
    return { ...attempt, sale };
  };
}
