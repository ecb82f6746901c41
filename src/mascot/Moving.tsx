import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import type { Motion } from '@/mascot/idle';

export type MovingProps = { style: ViewStyle; motion: Motion | null; children: ReactNode };

/** A view in endless motion, which takes none of the app's own time. */
export function Moving({ style, motion, children }: MovingProps) {
  return <Animated.View style={[style, motion]}>{children}</Animated.View>;
}
