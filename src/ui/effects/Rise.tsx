import type { ReactNode } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { motion } from '@/design/tokens/motion';
import { useEntrance } from '@/ui/effects/useEntrance';

const { duration, shift } = motion;

type Props = {
  /** Identifies the content: the animation plays again when it changes. */
  of: string | number;
  quick?: boolean;
  children: ReactNode;
};

/** Fades its content in while it rises into place. */
export function Rise({ of, quick, children }: Props) {
  const entrance = useEntrance(of, quick ? duration.fast : 4 * duration.slow);
  const risen = useAnimatedStyle(() => ({
    opacity: entrance.get(),
    transform: [{ translateY: (1 - entrance.get()) * shift.rise }],
  }));
  return <Animated.View style={risen}>{children}</Animated.View>;
}
