import type { CounterSale } from '@/api/types/counterSale';
import { apiRefusedType, mayHaveSucceeded } from '@/core/server/failure';
import type { Store } from '@/core/storage/createStore';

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
  const changed = earlier?.id === attempt.id && JSON.stringify(earlier.body) !== JSON.stringify(attempt.body);
  const recorded = async () => {
    const sale = changed ? await find() : null;
    if (sale) doubted.set(null);
    return sale && { ...earlier!, sale };
  };

  const before = await recorded();
  if (before) return before;
  doubted.set(attempt);
  const sent = await send().then(
    (sale) => ({ ...attempt, sale }),
    async (failure: unknown) => {
      if (!mayHaveSucceeded(failure)) doubted.set(earlier);
      // A slow backend may have been at work on the earlier one until now.
      const late = apiRefusedType(failure, 'id_taken') && (await recorded());
      if (late) return late;
      throw failure;
    },
  );
  doubted.set(null);
  return sent;
}
