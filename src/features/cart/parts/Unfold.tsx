/*
 * Measures the children at their natural width and animates a clipping frame around them. The
 * inner box is absolute and has a width of its own, so the frame's changing width never squeezes
 * what `onLayout` measures.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { motion } from '@/design/tokens/motion';

/** Animates its children's width between 0 and their own. */
export function Unfold({ open, children }: { open: boolean; children: ReactNode }) {
  // Stays 0 until the first layout, so nothing shows before the children are measured.
  const [width, setWidth] = useState(0);
  const reduced = useReducedMotion();
  const share = useSharedValue(0);

  useEffect(() => {
    const end = open ? 1 : 0;
    share.set(reduced ? end : withTiming(end, { duration: motion.duration.base, easing: EASE.enter }));
  }, [open, reduced, share]);
  // With children 120 wide and a share of 0.5, the frame is 60 wide and half opaque.
  const unfolding = useAnimatedStyle(() => ({ width: width * share.get(), opacity: share.get() }));

  return (
    <Animated.View className="h-full overflow-hidden" style={unfolding}>
      <View className="absolute inset-y-0 left-0 w-column-xl flex-row items-center">
        <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>{children}</View>
      </View>
    </Animated.View>
  );
}
