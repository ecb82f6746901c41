import { QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { sessionGateway } from '@/api/sessionGateway';
import { createQueryClient } from '@/core/cache';
import { API_BASE_URL, resolveRealtimeUrl } from '@/core/config';
import { configureRealtime } from '@/core/realtime';
import { RealtimeProvider } from '@/core/RealtimeProvider';
import { SessionProvider, useSession } from '@/core/session/SessionProvider';
import { secureRefreshStorage, secureStorage } from '@/core/storage';
import { configureApi } from '@/core/transport';

import { startBackend } from './startBackend';

/** Runs a view model inside the app's runtime, against a backend of its own, once it is known who is signed in. */
export async function renderModel<Model>(useModel: () => Model, start?: Parameters<typeof startBackend>[0]) {
  const { db, accessToken, refreshToken } = startBackend(start);
  await Promise.all([
    accessToken ? secureStorage.set(accessToken) : secureStorage.clear(),
    refreshToken ? secureRefreshStorage.set(refreshToken) : secureRefreshStorage.clear(),
  ]);
  configureApi({ getToken: secureStorage.get });
  configureRealtime({ url: resolveRealtimeUrl(API_BASE_URL), getToken: secureStorage.get });

  const cache = createQueryClient();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={cache}>
      <SessionProvider
        gateway={sessionGateway}
        access={secureStorage}
        refresh={secureRefreshStorage}
        onForget={() => void cache.resetQueries()}
      >
        <RealtimeProvider>{children}</RealtimeProvider>
      </SessionProvider>
    </QueryClientProvider>
  );
  const { result } = renderHook(() => ({ model: useModel(), session: useSession() }), { wrapper });
  await waitFor(() => expect(result.current.session.status).not.toBe('loading'));

  return {
    db,
    cache,
    get model() {
      return result.current.model;
    },
    /** What was asked of the backend so far, such as "GET /api/cart". */
    requests: () =>
      jest.mocked(fetch).mock.calls.map(([address, init]) => {
        const { pathname, search } = new URL(String(address));
        return `${init?.method} ${pathname}${search}`;
      }),
  };
}
