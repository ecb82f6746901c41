import { useQueryClient } from '@tanstack/react-query';
import { useEffect, type ReactNode } from 'react';

import { subscribeRealtime } from '@/core/server/realtime';
import { createSignalHandler } from '@/core/server/realtimeQueries';

/** Refetches queries when the server signals a change, and all of them after a break in the channel. */
export function RealtimeProvider({ children }: { children: ReactNode }) {
  const cache = useQueryClient();

  useEffect(
    () =>
      subscribeRealtime({
        signal: createSignalHandler(cache),
        resumed: () => void cache.invalidateQueries(),
      }),
    [cache],
  );

  return children;
}
