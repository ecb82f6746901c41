import type { CounterSale } from '@/api/types/counterSale';
import type { Store } from '@/core/createStore';
import { leftInDoubt } from '@/core/failure';

type Attempt = { id: string; body: object };

/**
 * Sends a sale under the id that was made for it; `doubted` holds the attempt whose end isn't known. The backend knows a
 * repeat only by the very same body, so before one that has changed since, `find` looks whether that was recorded.
 */
export async function sendOnce<Sent extends Attempt>(
  doubted: Store<Sent | null>,
  attempt: Sent,
  send: () => Promise<CounterSale>,
  find: () => Promise<CounterSale | null>,
) {
  const earlier = doubted.get();
  if (earlier?.id === attempt.id && JSON.stringify(earlier.body) !== JSON.stringify(attempt.body)) {
    const recorded = await find();
    if (recorded) {
      doubted.set(null);
      return { ...earlier, sale: recorded };
    }
  }
  doubted.set(attempt);
  const sale = await send().catch((failure: unknown) => {
    if (!leftInDoubt(failure)) doubted.set(earlier);
    throw failure;
  });
  doubted.set(null);
  return { ...attempt, sale };
}
