/*
 * Builds the refresh control and keeps its spinner state. A pull shows the spinner, resumes the
 * realtime connection and refetches through the query client; the spinner stops when that promise
 * settles.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { RefreshControl } from 'react-native';

import { refreshAll } from '@/core/server/cache';
import { resumeRealtime } from '@/core/server/realtime';
import { useAppColors } from '@/design/theme/useAppColors';

/** A scroll view's `refreshControl`, which refetches everything on view; `inverse` on a dark hero. */
export function usePullToRefresh(inverse = false) {
  const { primary, surface, textInverse } = useAppColors();
  const [refreshing, setRefreshing] = useState(false);
  const cache = useQueryClient();

  const refresh = () => {
    setRefreshing(true);
    resumeRealtime({ anew: true });
    const settle = () => setRefreshing(false);
    // `settle` handles both outcomes, so a failed refetch also stops the spinner and leaves no
    // unhandled rejection.
    refreshAll(cache).then(settle, settle);
  };
  return (
    <RefreshControl
      refreshing={refreshing}
      onRefresh={refresh}
      colors={[primary]}
      progressBackgroundColor={surface}
      tintColor={inverse ? textInverse : primary}
    />
  );
}
