import { QueryClient } from '@tanstack/react-query';

import { apiStatus } from '@/core/failure';

const FRESH_FOR = 30_000;

/** The server's data, as every screen shares it. */
export const createQueryClient = ({ refetchOnFocus = false } = {}) =>
  new QueryClient({
    defaultOptions: {
      queries: {
        staleTime: FRESH_FOR,
        retry: (failures, failure) => apiStatus(failure) !== 401 && failures < 1,
        refetchOnWindowFocus: refetchOnFocus,
        networkMode: 'always', // without a network, requests fail and can be repeated, instead of waiting silently
      },
      mutations: { networkMode: 'always' },
    },
  });
