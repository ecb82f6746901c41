import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useScreenReaderReturn } from '@/design/buttons/screenReaderFocus';

export type CoveredProps = { covered: boolean; children: ReactNode };

/**
 * Hides its content from screen readers while an overlay covers it; in a browser also from the keyboard. It stays
 * visible.
 */
export function Covered({ covered, children }: CoveredProps) {
  useScreenReaderReturn(covered);
  return (
    <View
      aria-hidden={covered}
      collapsable={false} // otherwise Android detaches and reattaches all screens whenever this changes
      pointerEvents="box-none"
      className="flex-1"
    >
      {children}
    </View>
  );
}
