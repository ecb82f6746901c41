import type { ReactNode } from 'react';
import { View } from 'react-native';

import { InSight } from '@/design/live/useLive';
import { useInWindow } from '@/design/rows/useInWindow';

/** What it holds rests while it is scrolled out of the window. */
export function InView({ children }: { children: ReactNode }) {
  const { spot, shown } = useInWindow();
  return (
    <View ref={spot} collapsable={false}>
      <InSight seen={shown}>{children}</InSight>
    </View>
  );
}
