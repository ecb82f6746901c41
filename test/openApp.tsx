import { QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { sessionGateway } from '@/api/sessionGateway';
import { createQueryClient } from '@/core/cache';
import { API_BASE_URL, resolveRealtimeUrl } from '@/core/config';
import { configureRealtime } from '@/core/realtime';
import { RealtimeProvider } from '@/core/RealtimeProvider';
import { SessionProvider } from '@/core/session/SessionProvider';
import { secureRefreshStorage, secureStorage } from '@/core/storage';
import { configureApi } from '@/core/transport';

import { startBackend } from './startBackend';

/** What view models stand on, with a backend of its own, on a device where `as` has signed in before. */
export async function openApp(start?: Parameters<typeof startBackend>[0]) {
  const { db, accessToken, refreshToken } = startBackend(start);
  await (accessToken ? secureStorage.set(accessToken) : secureStorage.clear());
  await (refreshToken ? secureRefreshStorage.set(refreshToken) : secureRefreshStorage.clear());
  configureApi({ getToken: secureStorage.get });
  configureRealtime({ url: resolveRealtimeUrl(API_BASE_URL), getToken: secureStorage.get });

  const cache = createQueryClient();
  const kept = { gcTime: Infinity }; // timers that throw old data away would keep the test run alive
  const { queries, mutations } = cache.getDefaultOptions();
  cache.setDefaultOptions({ queries: { ...queries, ...kept }, mutations: { ...mutations, ...kept } });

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
  return { db, cache, wrapper };
}
