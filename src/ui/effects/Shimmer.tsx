import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type LoopStep, LoopView, useLoop } from '@/design/motion/useLoop';
import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import { withAlpha } from '@/design/tokens/colors';
import { motion } from '@/design/tokens/motion';
import { gradient } from '@/ui/model/gradient';

const STEPS: LoopStep[] = [{ to: 1, duration: motion.duration.ambient }, { to: 0 }];

/** A placeholder for content that is loading. `className` sets its size and shape. */
export function Shimmer({ className }: { className?: string }) {
  const { surface } = useAppColors();
  const [width, setWidth] = useState(0);
  const sweep = useLoop(0, STEPS);
  const clear = withAlpha(surface, 0);
  return (
    <View
      aria-hidden
      className={classes('overflow-hidden bg-app-surface-variant', className)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <LoopView
        style={[
          StyleSheet.absoluteFill,
          { transform: [{ translateX: sweep.interpolate({ inputRange: [0, 1], outputRange: [-width, width] }) }] },
          gradient(`linear-gradient(90deg, ${clear}, ${surface}, ${clear})`),
        ]}
      />
    </View>
  );
}
