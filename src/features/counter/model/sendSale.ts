import type { CounterSale } from '@/api/types/counterSale';
import { apiRefusedType, mayHaveSucceeded } from '@/core/server/failure';
import type { Store } from '@/core/storage/createStore';

type Attempt = { id: string; body: object };

/**
 * Sends a sale under its own id, so that it is recorded once however often it is sent. The server takes a repeat only
 * with the same body. So if the ticket was edited after an unanswered attempt, `find` first looks for that sale.
 */
export async function sendSale<Sent extends Attempt>(
  unanswered: Store<Sent | null>,
  attempt: Sent,
  send: () => Promise<CounterSale>,
  find: () => Promise<CounterSale | null>,
) {
  const earlier = unanswered.get();
  const edited = earlier?.id === attempt.id && JSON.stringify(earlier.body) !== JSON.stringify(attempt.body);
  const findEarlier = async () => {
    const sale = edited ? await find() : null;
    if (sale) unanswered.set(null);
    return sale && { ...earlier!, sale };
  };

  const found = await findEarlier();
  if (found) return found;
  unanswered.set(attempt);
  const sent = await send().then(
    (sale) => ({ ...attempt, sale }),
    async (failure: unknown) => {
      if (!mayHaveSucceeded(failure)) unanswered.set(earlier);
      // A slow server may have recorded the earlier attempt only now.
      const foundLate = apiRefusedType(failure, 'id_taken') && (await findEarlier());
      if (foundLate) return foundLate;
      throw failure;
    },
  );
  unanswered.set(null);
  return sent;
}
