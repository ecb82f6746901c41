import { useQueryClient } from '@tanstack/react-query';
import { type ReactElement, useDeferredValue, useEffect } from 'react';
import { View } from 'react-native';

import { useIsFocused } from '@/core/router';
import { refetchStale } from '@/core/server/cache';
import { LiveQueries } from '@/core/server/LiveQueries';
import { useRestoredFocus } from '@/shell/frame/pageFocus';

/** Lets a browser skip style and layout for pages behind. */
const BEHIND = 'web:invisible web:[content-visibility:hidden]';

/** Wraps every screen of a navigator. Screens behind don't fetch or re-render, and in a browser they are hidden from keys. */
export const keepMounted = ({ children }: { children: ReactElement }) => <Kept>{children}</Kept>;

function Kept({ children }: { children: ReactElement }) {
  const inFront = useIsFocused();
  const cache = useQueryClient();
  const focus = useRestoredFocus(inFront);
  // Switching it re-renders all queries of the page that is left, so that waits until the new page is drawn.
  const live = useDeferredValue(inFront);

  // The screen's own queries refetch by themselves; this is for those outside of all screens, such as the cart's.
  useEffect(() => {
    if (inFront) refetchStale(cache);
  }, [inFront, cache]);

  return (
    <LiveQueries on={live}>
      <View {...focus} className={`flex-1 bg-app-background ${inFront ? '' : BEHIND}`}>
        {children}
      </View>
    </LiveQueries>
  );
}
