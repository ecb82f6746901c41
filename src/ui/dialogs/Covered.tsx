import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useScreenReaderReturn } from '@/design/buttons/screenReaderFocus';

export type CoveredProps = { covered: boolean; children: ReactNode };

/** What an overlay covers stays on view, but out of reach for screen readers, and in a browser for keys. */
export function Covered({ covered, children }: CoveredProps) {
  useScreenReaderReturn(covered);
  return (
    <View
      aria-hidden={covered}
      collapsable={false} // else the phone takes all screens out and puts them back whenever this changes
      pointerEvents="box-none"
      className="flex-1"
    >
      {children}
    </View>
  );
}
