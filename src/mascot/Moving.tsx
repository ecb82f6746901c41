import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import type { Motion } from '@/mascot/idle';

export type MovingProps = { style: ViewStyle; motion: Motion | null; children: ReactNode };

/** A view with an endless animation, which needs no JavaScript while it runs. */
export function Moving({ style, motion, children }: MovingProps) {
  return <Animated.View style={[style, motion]}>{children}</Animated.View>;
}
