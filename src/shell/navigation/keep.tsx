import { useQueryClient } from '@tanstack/react-query';
import { type ReactElement, useDeferredValue, useEffect } from 'react';
import { View } from 'react-native';

import { useIsFocused } from '@/core/router';
import { refetchStale } from '@/core/server/cache';
import { LiveQueries } from '@/core/server/LiveQueries';
import { useKeptFocus } from '@/shell/frame/pageFocus';

/** Spares a browser their styles and layout too, which it keeps for their return. */
const BEHIND = 'web:invisible web:[content-visibility:hidden]';

/** Lies around every screen of a navigator: those behind hear of nothing, and a browser neither paints them nor lets keys reach them. */
export const keep = ({ children }: { children: ReactElement }) => <Kept>{children}</Kept>;

function Kept({ children }: { children: ReactElement }) {
  const inFront = useIsFocused();
  const cache = useQueryClient();
  const focus = useKeptFocus(inFront);
  // All reads of the page behind are told of it: that waits until the page in front is drawn.
  const listens = useDeferredValue(inFront);

  // The screen's own reads have begun by now; these are what stands around all screens, like the cart.
  useEffect(() => {
    if (inFront) refetchStale(cache);
  }, [inFront, cache]);

  return (
    <LiveQueries on={listens}>
      <View {...focus} className={`flex-1 bg-app-background ${inFront ? '' : BEHIND}`}>
        {children}
      </View>
    </LiveQueries>
  );
}
