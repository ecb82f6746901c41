import { AppState, type AppStateStatus } from 'react-native';

import { followAppState } from '@/core/appState';
import {
  configureRealtime,
  reconnectRealtime,
  resumeRealtime,
  subscribeRealtime,
  type RealtimeListener,
} from '@/core/server/realtime';

import { people } from '../../../backend/people';
import { dropSockets } from '../../../backend/signals';
import type { Fault } from '../../../backend/switches';
import { startBackend } from '../../../test/startBackend';

const signal = { entity: 'order', id: '7' } as const;
let end = () => {};

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  end();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/** Two listeners on one channel, which counts the sockets it opens. */
async function listen(getToken?: () => Promise<string | null>, fault?: Fault) {
  const { db, accessToken } = startBackend({ as: 'customer' });
  if (fault) db.switches.set('sockets', fault);
  const opened = jest.fn();
  globalThis.WebSocket = new Proxy(globalThis.WebSocket, {
    construct: (Socket, [address]) => {
      opened();
      return new Socket(address);
    },
  });
  configureRealtime({ url: 'ws://localhost/api/ws', getToken: getToken ?? (async () => accessToken) });
  const listener = { signal: jest.fn(), resumed: jest.fn(), refused: jest.fn() } satisfies RealtimeListener;
  const ends = [subscribeRealtime(listener), subscribeRealtime({ signal: jest.fn() })];
  end = () => ends.forEach((stop) => stop());
  await passes(0);
  return { db, listener, opened };
}
const passes = (time: number) => jest.advanceTimersByTimeAsync(time);

test('all listeners share one socket, and unknown signals are ignored', async () => {
  const { db, listener, opened } = await listen();
  db.signal(people.customer.id, signal);
  const [socket] = [...db.sockets.keys()];
  for (const frame of ['', 'null', '{"entity":"order","id":7}', '{"entity":"weather","id":"7"}']) socket!.send(frame);
  await passes(0);
  expect(listener.signal.mock.calls).toEqual([[signal]]);
  expect(opened).toHaveBeenCalledTimes(1);

  end();
  await passes(60_000);
  expect([db.sockets.size, opened.mock.calls.length]).toEqual([0, 1]);
});

test('a lost channel reconnects with growing waits, and then reports the break', async () => {
  const { db, listener, opened } = await listen();
  db.switches.set('sockets', { lose: 'request' });
  dropSockets(db);
  await passes(0);
  for (const [tries, wait] of [1000, 2000, 4000, 8000, 16_000, 30_000, 30_000].entries()) {
    await passes(wait - 1);
    expect(opened).toHaveBeenCalledTimes(1 + tries);
    await passes(1);
  }
  expect(listener.resumed).not.toHaveBeenCalled();

  db.switches.clear();
  resumeRealtime();
  await passes(0);
  expect(listener.resumed).toHaveBeenCalledTimes(1);
  dropSockets(db);
  await passes(1000);
  expect(listener.resumed).toHaveBeenCalledTimes(2);
});

test('a channel that opens late reports a break, since requests have failed until then', async () => {
  const { listener } = await listen(undefined, { lose: 'request', times: 1 });
  expect(listener.resumed).not.toHaveBeenCalled();
  await passes(1000);
  expect(listener.resumed).toHaveBeenCalledTimes(1);
});

test('a silent channel is replaced, and reports a break only if it was dead', async () => {
  const { db, listener, opened } = await listen();
  const [first] = [...db.sockets.keys()];
  await passes(119_000);
  first!.send('');
  await passes(119_000);
  expect(opened).toHaveBeenCalledTimes(1);
  await passes(11_000);
  expect([opened.mock.calls.length, db.sockets.size, db.sockets.has(first!)]).toEqual([2, 1, false]);
  expect(listener.resumed).not.toHaveBeenCalled();

  db.sockets.clear(); // without a word
  await passes(130_000);
  expect([opened.mock.calls.length, listener.resumed.mock.calls.length]).toEqual([3, 1]);
  db.signal(people.customer.id, signal);
  await passes(0);
  expect(listener.signal).toHaveBeenCalledTimes(1);
});

test('after a while in the background the channel is replaced', async () => {
  const onState = jest.spyOn(AppState, 'addEventListener');
  followAppState();
  const becomes = (state: AppStateStatus) => onState.mock.calls.forEach(([, told]) => told(state));
  const { db, listener, opened } = await listen();
  db.sockets.clear(); // without a word, as from a phone that sleeps

  for (const [away, sockets] of [
    [30_000, 1],
    [61_000, 2],
  ] as const) {
    becomes('background');
    await passes(away);
    becomes('active');
    await passes(0);
    expect(opened).toHaveBeenCalledTimes(sockets);
  }
  await passes(5000);
  expect([db.sockets.size, listener.resumed.mock.calls.length]).toEqual([1, 1]);
});

test('a refused token is reported once and not tried again', async () => {
  let token = 'expired';
  const { listener, opened } = await listen(async () => token);
  resumeRealtime();
  await passes(60_000);
  expect([listener.refused.mock.calls.length, opened.mock.calls.length]).toEqual([1, 2]);
  token = 'renewed, and expired as well';
  resumeRealtime();
  await passes(60_000);
  expect([listener.refused.mock.calls.length, opened.mock.calls.length]).toEqual([2, 3]);
});

test('an unreadable token counts as none until somebody signs in', async () => {
  let accessToken: string | null = null;
  const { opened } = await listen(async () => {
    if (!accessToken) throw new Error('The secure store is locked');
    return accessToken;
  });
  await passes(60_000);
  expect(opened).not.toHaveBeenCalled();
  accessToken = 'new';
  reconnectRealtime();
  await passes(0);
  expect(opened).toHaveBeenCalledTimes(1);
});
