import type { ReactNode } from 'react';

import { useIsFocused } from '@/core/router';
import { useAwake } from '@/design/live/useAwake';
import { LiveProvider } from '@/design/live/useLive';

/** Around the content of every screen frame. */
export function LiveScreen({ children }: { children: ReactNode }) {
  const inFront = useIsFocused();
  const awake = useAwake();
  return <LiveProvider value={inFront && awake}>{children}</LiveProvider>;
}
