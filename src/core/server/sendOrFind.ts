import { mayHaveSucceeded } from '@/core/server/failure';
import { sessionNumber } from '@/core/session/sessionNumber';

/**
 * Sends a write once. If no answer came, the server may have done it all the same: `find` then looks for the result,
 * which stands for the answer. If it finds nothing, the write has failed, and the next press is a new one.
 */
export async function sendOrFind<Answer, Found>(send: () => Promise<Answer>, find: () => Promise<Found>) {
  const session = sessionNumber();
  return send().catch(async (failure: unknown) => {
    // Another account may have signed in meanwhile, and must not see this one's data.
    const found = mayHaveSucceeded(failure) && session === sessionNumber() && (await find().catch(() => null));
    if (!found) throw failure;
    return found;
  });
}
