import type { ReactNode } from 'react';
import { View } from 'react-native';

import { BADGE_SQUARE } from '@/design/tokens/boxes';

/** The frame of a picture at the start of a row. */
export function RowThumb({ children }: { children: ReactNode }) {
  return (
    <View
      className={`shrink-0 items-center justify-center overflow-hidden rounded-md bg-app-surface-variant ${BADGE_SQUARE.lg}`}
    >
      {children}
    </View>
  );
}
