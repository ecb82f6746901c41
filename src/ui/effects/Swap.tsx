import type { ReactNode } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { motion } from '@/design/tokens/motion';
import { useEntrance } from '@/ui/effects/useEntrance';

const { duration, shift } = motion;

type Props = {
  /** Identifies the content: the animation plays again when it changes. */
  of: string | number;
  /** The side that the content slides in from. */
  from?: 'left' | 'right';
  children: ReactNode;
};

export function Swap({ of, from = 'right', children }: Props) {
  const entrance = useEntrance(of, duration.base);
  const start = from === 'left' ? -shift.swap : shift.swap;
  const slid = useAnimatedStyle(() => ({
    opacity: entrance.get(),
    transform: [{ translateX: (1 - entrance.get()) * start }],
  }));
  return (
    <Animated.View className="w-full" style={slid}>
      {children}
    </Animated.View>
  );
}
