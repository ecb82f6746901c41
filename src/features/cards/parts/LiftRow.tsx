import type { ReactNode } from 'react';
import { View } from 'react-native';

import { InSight } from '@/design/live/useLive';
import { RowLift, useCenterLift } from '@/design/rows/useCenterLift';
import { useInWindow } from '@/design/rows/useInWindow';

/** Lifts its cards while the row is in the middle of the window, and stops their animations outside of the window. */
export function LiftRow({ children }: { children: ReactNode }) {
  const { spot, lifted } = useCenterLift();
  const { shown } = useInWindow(spot);
  return (
    <View ref={spot} collapsable={false}>
      <InSight seen={shown}>
        <RowLift value={lifted}>{children}</RowLift>
      </InSight>
    </View>
  );
}
