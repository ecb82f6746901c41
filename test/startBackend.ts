import { backend } from '../backend/answer';
import { createDb } from '../backend/db';
import { people, type Person } from '../backend/people';
import { giveAccess, openSession } from '../backend/sessions';
import { webSocketTo } from './webSocketTo';

/**
 * Answers `fetch` and `WebSocket` with a backend, which is new by default. With `as`, returns tokens for that account.
 */
export function startBackend({ as, db = createDb() }: { as?: Person; db?: ReturnType<typeof createDb> } = {}) {
  const answer = backend(db);
  const sent = jest.spyOn(globalThis, 'fetch').mockClear(); // removes the requests of the test before
  sent.mockImplementation((...call) => {
    const request = new Request(...call);
    const aborted = new Promise<never>((_, reject) => {
      const { signal } = request;
      if (signal.aborted) reject(signal.reason);
      signal.addEventListener('abort', () => reject(signal.reason));
    });
    return Promise.race([aborted, answer(request)]);
  });
  globalThis.WebSocket = webSocketTo(db) as unknown as typeof WebSocket;

  const session = as && openSession(db, people[as]);
  return {
    db,
    accessToken: session ? giveAccess(db, session).access_token : null,
    refreshToken: session?.refresh_token ?? null,
  };
}
