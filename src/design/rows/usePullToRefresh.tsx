import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { RefreshControl } from 'react-native';

import { readAnew } from '@/core/server/cache';
import { resumeRealtime } from '@/core/server/realtime';
import { useAppColors } from '@/design/theme/useAppColors';

/**
 * The control that a scroll view takes to read everything on view again; `inverse` for one that begins on a dark hero,
 * `below` for one with something over its top.
 */
export function usePullToRefresh(inverse = false, below = 0) {
  const { primary, surface, textInverse } = useAppColors();
  const [refreshing, setRefreshing] = useState(false);
  const cache = useQueryClient();

  const refresh = () => {
    setRefreshing(true);
    resumeRealtime({ anew: true });
    const settle = () => setRefreshing(false);
    readAnew(cache).then(settle, settle);
  };
  return (
    <RefreshControl
      refreshing={refreshing}
      onRefresh={refresh}
      colors={[primary]}
      progressBackgroundColor={surface}
      progressViewOffset={below}
      tintColor={inverse ? textInverse : primary}
    />
  );
}
