import { useQueryClient } from '@tanstack/react-query';
import { useEffect, type ReactNode } from 'react';

import { subscribeRealtime } from '@/core/server/realtime';
import { signalFollower } from '@/core/server/realtimeQueries';

/** Keeps the cache as fresh as the server's signals allow. */
export function RealtimeProvider({ children }: { children: ReactNode }) {
  const cache = useQueryClient();

  useEffect(
    () =>
      subscribeRealtime({
        signal: signalFollower(cache),
        resumed: () => void cache.invalidateQueries(),
      }),
    [cache],
  );

  return children;
}
