import type { ReactNode } from 'react';

import { useIsFocused } from '@/core/router';
import { useAwake } from '@/design/live/useAwake';
import { LiveProvider } from '@/design/live/useLive';

/**
 * Wraps the content of every screen. `useLive` is true inside while the screen is focused and the app isn't in the
 * background.
 */
export function LiveScreen({ children }: { children: ReactNode }) {
  const inFront = useIsFocused();
  const awake = useAwake();
  return <LiveProvider value={inFront && awake}>{children}</LiveProvider>;
}
