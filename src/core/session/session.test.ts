/*
 * Runs the app's session against a simulated backend and checks which events end it, replace it or
 * leave it alone. Tests go through `openApp`, then disturb the backend by its switches, clock or
 * stored sessions, and judge the outcome by the session on view, the tokens on the device and the
 * requests sent. Where two operations overlap, `gate` holds one answer back, so the test and not
 * chance decides which finishes first.
 */
import { act, waitFor } from '@testing-library/react-native';
import { getItemAsync } from 'expo-secure-store';
import { AppState, type AppStateStatus } from 'react-native';

import { useListSessions, useReadAccountClosure } from '@/api/auth/auth';
import { chooseNoticeTopic, useReadNoticeTopics } from '@/api/devices/devices';
import { followAppState } from '@/core/appState';
import { renewSession } from '@/core/session/renewal';
import { useSession } from '@/core/session/SessionProvider';
import { secureRefreshStorage, secureStorage, STORAGE_KEYS } from '@/core/storage/storage';

import { people, PASSWORD } from '../../../backend/people';
import { ACCESS_LASTS } from '../../../backend/sessions';
import { dropSockets } from '../../../backend/signals';
import { renderModel } from '../../../test/renderModel';
import type { Start } from '../../../test/startRuntime';

/** The app's runtime with three reads of the account on view. */
async function openApp(start: Start) {
  // Has to come before `followAppState`: `becomes` reaches the app's listeners only through the
  // calls recorded here.
  const onState = jest.spyOn(AppState, 'addEventListener');
  followAppState();
  const app = await renderModel(() => {
    // The reads run only while somebody is signed in, so a signed-out app leaves their data
    // undefined.
    const query = { enabled: useSession().status === 'signedIn' };
    return {
      sessions: useListSessions({ query }),
      topics: useReadNoticeTopics({ query }),
      closure: useReadAccountClosure({ query }),
    };
  }, start);

  return {
    db: app.db,
    cache: app.cache,
    becomes: (state: AppStateStatus) => act(async () => onState.mock.calls.forEach(([, listen]) => listen(state))),
    // A getter, so that each access gives the session of that moment and not the one at the start.
    get session() {
      return app.session;
    },
    // `offers` is taken from the first topic of the list, so it depends on the backend's order.
    get data() {
      const { sessions, topics, closure } = app.model;
      return { sessions: sessions.data?.length, offers: topics.data?.[0]?.enabled, closure: closure.data };
    },
    /** All three reads have their answer. */
    settled: () =>
      waitFor(() => {
        // `isSuccess` stays true while old data is being refetched, so `isFetching` has to be
        // checked as well.
        for (const { isSuccess, isFetching } of Object.values(app.model))
          expect({ isSuccess, isFetching }).toEqual({ isSuccess: true, isFetching: false });
      }),
    tokens: () => Promise.all([secureStorage.get(), secureRefreshStorage.get()]),
    sent: (request: string) => app.requests().filter((one) => one === request).length,
  };
}

/** Keeps something waiting until it is opened. */
function gate() {
  let open = () => {};
  const opened = new Promise<void>((resolve) => {
    open = resolve;
  });
  // The promise runs its callback at once, so `open` is already the resolving function here and no
  // longer the empty one.
  return { open, opened };
}

afterEach(() => {
  jest.restoreAllMocks();
});

test('an expired token is renewed once for several requests, also for a write', async () => {
  const app = await openApp({ as: 'customer' });
  await app.settled();
  const failed = jest.fn();
  // A query that failed and was then refetched would look fine at the end, so errors are recorded
  // as they happen.
  app.cache.getQueryCache().subscribe((event) => {
    if (event.type === 'updated' && event.action.type === 'error') failed(event.query.queryKey);
  });

  app.db.clock.advance(ACCESS_LASTS);
  app.db.switches.set('chooseNoticeTopic', { wait: 50, times: 1 }); // refused when the new token stands already
  const write = chooseNoticeTopic('offers', { enabled: false });
  await act(() => app.cache.invalidateQueries());
  await app.settled();
  expect(await write).toContainEqual({ topic: 'offers', enabled: false });
  // The reads and the delayed write were all refused for the same expired token. A write that
  // renewed again, instead of taking the token already there, would make this 2.
  expect(app.sent('POST /api/auth/refresh')).toBe(1);
  expect(failed).not.toHaveBeenCalled();

  app.db.clock.advance(ACCESS_LASTS); // nothing was read since, as on a counter's tablet
  expect(await chooseNoticeTopic('offers', { enabled: true })).toContainEqual({ topic: 'offers', enabled: true });
});

test('a request that is refused with a new token, too, isn’t repeated for ever', async () => {
  const app = await openApp({ as: 'customer' });
  await app.settled();
  app.db.switches.set('listSessions', { refuse: { status: 401 } });
  await act(() => app.cache.invalidateQueries());
  // One request from the start, one after the invalidation, and one repeat with the renewed token:
  // 1 + 1 + 1 = 3.
  await waitFor(() => expect(app.sent('GET /api/auth/sessions')).toBe(3));
  // `waitFor` returns as soon as the third request is sent; the pause gives a fourth one time to
  // show up.
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect([app.sent('GET /api/auth/sessions'), app.sent('POST /api/auth/refresh')]).toEqual([3, 1]);
});

test('a start without a network keeps the session', async () => {
  const app = await openApp({ as: 'courier', prepare: (db) => db.switches.set('*', { lose: 'request' }) });
  await waitFor(() => expect(app.session).toMatchObject({ status: 'signedOut', user: null }));
  // `signedOut` alone doesn't tell a lost session from an unanswered one; the tokens still being
  // there does.
  expect(await app.tokens()).toEqual([expect.any(String), expect.any(String)]);

  app.db.switches.clear();
  // The failed read has left a retry pending, and only then does a return to the foreground
  // restore the session at once.
  await app.becomes('active');
  await waitFor(() => expect(app.session).toMatchObject({ status: 'signedIn', user: { role: 'courier' } }));
});

test('a busy or broken server doesn’t end the session', async () => {
  const app = await openApp({ as: 'customer' });
  const tokens = await app.tokens();
  // `isRefusal` leaves out 404, 408 and 429 even when the answer gives a detail, and 503 lies
  // outside its range of 400 to 499.
  for (const status of [404, 408, 429, 503]) {
    app.db.switches.set('refreshSession', { refuse: { status, detail: 'Not Found' }, times: 1 });
    expect(await renewSession()).toBeNull();
  }
  expect(await app.tokens()).toEqual(tokens);
  expect(app.session.status).toBe('signedIn');
});

test('a session that the server has ended is deleted from the device', async () => {
  const app = await openApp({ as: 'customer', prepare: (db) => db.sessions.clear() });
  await waitFor(() => expect(app.session.status).toBe('signedOut'));
  // Needs no waiting: `endSession` clears the tokens before it shows `signedOut`.
  expect(await app.tokens()).toEqual([null, null]);
});

test('a refresh token that is refused as OAuth does it ends the session too', async () => {
  const app = await openApp({ as: 'customer' });
  // Unlike a 401, a 400 ends the session only if the answer gives a reason, as `error` does here.
  app.db.switches.set('refreshSession', { refuse: { status: 400, error: 'invalid_grant' } });
  await act(renewSession);
  expect(app.session.status).toBe('signedOut');
  expect(await app.tokens()).toEqual([null, null]);
});

test('the end of an old session doesn’t cancel a sign-in under way', async () => {
  const app = await openApp({ as: 'customer' });
  app.db.sessions.clear();
  const answer = gate();
  app.db.switches.set('signInWithPassword', { wait: answer.opened });
  const signIn = app.session.signInWithPassword(people.vendor.email, PASSWORD);

  // Ending the old session raises the session number, but `finishSignIn` compares only the numbers
  // of sign-ins, so the waiting one still goes through.
  await act(renewSession);
  expect(app.session.status).toBe('signedOut');
  answer.open();
  await act(() => signIn);
  expect(app.session.user?.id).toBe(people.vendor.id);
});

test('the last sign-in counts, also if an earlier one is answered after it', async () => {
  const app = await openApp({});
  const answer = gate();
  app.db.switches.set('signInWithGoogle', { wait: answer.opened });
  // Sign-ins are numbered when they begin: this one is 1, the password one 2. Once 2 has finished,
  // 1 < 2 makes the earlier one throw before it touches the tokens.
  const earlier = app.session.signIn(`google:${people.customer.email}`);

  await act(() => app.session.signInWithPassword(people.vendor.email, PASSWORD));
  answer.open();
  await act(() => expect(earlier).rejects.toThrow('signed in since'));
  expect(app.session.user?.id).toBe(people.vendor.id);
});

test('a renewal that is answered after the sign-out doesn’t restore the session', async () => {
  const app = await openApp({ as: 'customer' });
  await app.settled();
  const answer = gate();
  app.db.switches.set('refreshSession', { wait: answer.opened });
  const renewal = renewSession();

  await act(() => app.session.signOut());
  answer.open();
  // The session number has changed since the renewal began, so `renew` stores nothing and resolves
  // to what the cleared slot holds.
  expect(await renewal).toBeNull();
  expect(await app.tokens()).toEqual([null, null]);
  expect(app.session.status).toBe('signedOut');
  // `toEqual` ignores undefined fields, so this means that none of the three reads has data left.
  expect(app.data).toEqual({});
});

test('an app that is closed during the sign-out starts signed out', async () => {
  const app = await openApp({ as: 'customer' });
  await app.settled();
  const answer = gate();
  app.db.switches.set('signOut', { wait: answer.opened, lose: 'request' });
  const leaving = app.session.signOut().catch(() => null);
  // The sign-out still waits for its answer, so the session is current and can be renewed from the
  // tokens in memory. Storing the new ones takes its turn after `keepInMemory`.
  expect(await act(renewSession)).toEqual(expect.any(String));
  const { ACCESS_TOKEN, REFRESH_TOKEN } = STORAGE_KEYS;
  // Asks the secure store itself, because the slots may still answer from memory.
  expect(await Promise.all([ACCESS_TOKEN, REFRESH_TOKEN].map((key) => getItemAsync(key)))).toEqual([null, null]);
  answer.open();
  await act(() => leaving);
});

test('a sign-in whose account can’t be read leaves the former session alone', async () => {
  const app = await openApp({ as: 'customer' });
  await app.settled();
  const former = await app.tokens();
  const signIn = () => app.session.signInWithPassword(people.vendor.email, PASSWORD);

  // The sign-in itself succeeds on the server; only the reading of its account fails, before
  // `finishSignIn` changes any token.
  app.db.switches.set('readMe', { lose: 'answer', times: 1 });
  await act(() => expect(signIn()).rejects.toThrow('Network request failed'));
  expect(await app.tokens()).toEqual(former);
  expect(app.session.user?.id).toBe(people.customer.id);

  const answer = gate();
  app.db.switches.set('chooseNoticeTopic', { wait: answer.opened });
  // Begun as the customer and answered after the vendor has signed in, so its result must not
  // reach the new user.
  const lateWrite = chooseNoticeTopic('offers', { enabled: false });
  await act(signIn);
  answer.open();
  await expect(lateWrite).rejects.toThrow('no longer signed in');
  expect(app.session.user?.id).toBe(people.vendor.id);
  await app.settled();
  expect(app.data).toMatchObject({ sessions: 2, offers: true }); // one of them from the sign-in that failed
});

test('a changed password counts even if the account can’t be read after it', async () => {
  const app = await openApp({ as: 'newCourier' });
  await waitFor(() => expect(app.session.user?.must_change_password).toBe(true));
  app.db.switches.set('readMe', { lose: 'request', times: 1 });
  const changed = await act(() => app.session.changePassword(PASSWORD, 'another-one'));
  expect(changed.must_change_password).toBe(false);
  // With the read lost, this user comes from `changePassword`, which clears the flag on the
  // account it already had.
  expect(app.session.user).toEqual(changed);
  // The 403 proves that the first change took effect: `PASSWORD` is no longer the current one.
  await act(() => expect(app.session.changePassword(PASSWORD, 'third-one')).rejects.toMatchObject({ status: 403 }));
});

test('the account is read again after a break in the live channel', async () => {
  const app = await openApp({ as: 'customer' });
  await app.settled();
  // There has to be an open socket before a break can be tested.
  await waitFor(() => expect([...app.db.sockets.values()]).toEqual([expect.anything()]));
  const before = app.session;

  dropSockets(app.db);
  // Changed directly in the backend after the sockets were dropped, so the app learns of it only
  // by reading again.
  app.db.mutedTopics.set(people.customer.id, new Set(['offers']));
  await waitFor(() => expect(app.db.sockets.size).toBe(0));
  await app.becomes('active');
  await waitFor(() => expect(app.data.offers).toBe(false));
  expect(app.session).toBe(before); // the same account, read again, is no news
});

test('queries that failed for want of a new token are refetched once there is one', async () => {
  const app = await openApp({ as: 'customer' });
  await app.settled();
  app.db.clock.advance(ACCESS_LASTS);
  app.db.switches.set('refreshSession', { lose: 'answer', times: 1 });
  app.db.mutedTopics.set(people.customer.id, new Set(['offers']));
  await act(() => app.cache.invalidateQueries());
  // The renewal got no answer, so the refetch failed and the former data stays on view.
  expect(app.data.offers).toBe(true);
  // The session's own retry has to renew the token first, and `notifyResumed` follows; the longer
  // timeout leaves room for that delay.
  await waitFor(() => expect(app.data.offers).toBe(false), { timeout: 3000 });
});
