import type { ReactNode } from 'react';

import { useInFront } from '@/core/openPage';
import { useAwake } from '@/design/live/useAwake';
import { LiveProvider } from '@/design/live/useLive';

/** Around the content of every screen frame. */
export function LiveScreen({ children }: { children: ReactNode }) {
  const inFront = useInFront();
  const awake = useAwake();
  return <LiveProvider value={inFront && awake}>{children}</LiveProvider>;
}
