import { MutationCache, QueryCache, QueryClient } from '@tanstack/react-query';

import { apiStatus } from '@/core/failure';
import { renewSession } from '@/core/session/renewal';

const FRESH_FOR = 30_000;
/** A token refused so soon after its renewal is refused for another reason: reading all again would go in circles. */
const SETTLES_WITHIN = 10_000;

/** The server's data, as every screen shares it. */
export function createQueryClient({ refetchOnFocus = false } = {}) {
  let quietUntil = 0; // not on the device's clock, which may be set back

  const onError = (failure: unknown) => {
    if (apiStatus(failure) !== 401 || performance.now() < quietUntil) return;
    quietUntil = Infinity; // whatever else is refused meanwhile is read again with the rest
    void renewSession().then((token) => {
      quietUntil = token ? performance.now() + SETTLES_WITHIN : 0;
      if (token) void client.invalidateQueries();
    });
  };

  const client = new QueryClient({
    queryCache: new QueryCache({ onError }),
    mutationCache: new MutationCache({ onError }),
    defaultOptions: {
      queries: {
        staleTime: FRESH_FOR,
        retry: (failures, failure) => apiStatus(failure) !== 401 && failures < 1,
        refetchOnWindowFocus: refetchOnFocus,
        networkMode: 'always', // a browser would hold requests back silently, where the phone's fail and can be repeated
      },
      mutations: { networkMode: 'always' },
    },
  });
  return client;
}
