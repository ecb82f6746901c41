/*
 * Gives a test the app's providers together with a backend to run against. The backend starts
 * first because it supplies the database and both tokens; the storage slots are filled and
 * `prepare` has run before the API and the realtime connection are configured. Both of these and
 * the session provider work with the same access token slot, and the returned `cache` is the one
 * inside `wrapper`, so a test can inspect what the components have loaded.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { sessionGateway } from '@/api/sessionGateway';
import { API_BASE_URL, resolveRealtimeUrl } from '@/core/config';
import { createQueryClient } from '@/core/server/cache';
import { configureRealtime } from '@/core/server/realtime';
import { RealtimeProvider } from '@/core/server/RealtimeProvider';
import { configureApi } from '@/core/server/transport';
import { SessionProvider } from '@/core/session/SessionProvider';
import { secureRefreshStorage, secureStorage, type StorageSlot } from '@/core/storage/storage';
import { ToastHost } from '@/ui/model/ToastHost';

import { startBackend } from './startBackend';

export type Start = Parameters<typeof startBackend>[0] & {
  /** Changes the backend before the app starts. */
  prepare?: (db: ReturnType<typeof startBackend>['db']) => void;
};

/** The app's runtime. With `as`, the device has the tokens of an earlier sign-in. */
export async function startRuntime({ prepare, ...start }: Start = {}) {
  const { db, accessToken, refreshToken } = startBackend(start);
  await Promise.all([hold(secureStorage, accessToken), hold(secureRefreshStorage, refreshToken)]);
  // The result is not awaited, so the changes have to be made synchronously to be in place before
  // the app starts.
  prepare?.(db);
  configureApi({ getToken: secureStorage.get });
  configureRealtime({ url: resolveRealtimeUrl(API_BASE_URL), getToken: secureStorage.get });

  const cache = createQueryClient();
  // `setDefaultOptions` replaces the defaults as a whole, so the query options are read first and
  // spread in again.
  const { queries } = cache.getDefaultOptions();
  // Otherwise the timers that remove cache entries would keep the test run alive.
  cache.setDefaultOptions({ queries: { ...queries, gcTime: Infinity }, mutations: { gcTime: Infinity } });

  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={cache}>
      <SessionProvider
        gateway={sessionGateway}
        access={secureStorage}
        refresh={secureRefreshStorage}
        onForget={() => void cache.resetQueries()}
      >
        <RealtimeProvider>
          <ToastHost>{children}</ToastHost>
        </RealtimeProvider>
      </SessionProvider>
    </QueryClientProvider>
  );
  return {
    db,
    cache,
    wrapper,
    /** All requests so far, such as "GET /api/cart". */
    requests: () =>
      jest.mocked(fetch).mock.calls.map((call) => {
        // `Request` fills in GET when a call names no method, and accepts the same arguments as
        // `fetch`. The origin is dropped below, but the query string stays.
        const { method, url } = new Request(...call);
        const { pathname, search } = new URL(url);
        return `${method} ${pathname}${search}`;
      }),
  };
}

/**
 * Writes the slot in either case, so that a start without a token doesn't inherit one from an
 * earlier start.
 */
const hold = (slot: StorageSlot, token: string | null) => (token ? slot.set(token) : slot.clear());
