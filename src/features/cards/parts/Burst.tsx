import { type ReactNode, useEffect, useEffectEvent } from 'react';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { EASE } from '@/design/motion/ease';
import { motion } from '@/design/tokens/motion';

const { burst, duration } = motion;
// With reduced motion it doesn't grow, but still fades in and out.
const { Never } = ReduceMotion;
const CENTRED = {
  position: 'absolute',
  inset: 0,
  alignItems: 'center',
  justifyContent: 'center',
  pointerEvents: 'none',
} as const;

/** Shows its children once in the middle of their parent: they grow and fade. */
export function Burst({ onDone, children }: { onDone: () => void; children: ReactNode }) {
  const scale = useSharedValue(burst.from);
  const opacity = useSharedValue(0);
  const done = useEffectEvent(onDone);

  useEffect(() => {
    const appear = withTiming(1, { duration: duration.fast, easing: EASE.enter, reduceMotion: Never });
    const fade = withTiming(0, { duration: duration.base, easing: EASE.leave, reduceMotion: Never });
    scale.set(withTiming(burst.to, { duration: duration.base, easing: EASE.enter }));
    opacity.set(withSequence(Never, appear, withDelay(duration.slow, fade, Never)));
    const timer = setTimeout(done, duration.fast + duration.slow + duration.base);
    return () => clearTimeout(timer);
  }, [scale, opacity]);

  const swollen = useAnimatedStyle(() => ({ opacity: opacity.get(), transform: [{ scale: scale.get() }] }));
  return <Animated.View style={[CENTRED, swollen]}>{children}</Animated.View>;
}
