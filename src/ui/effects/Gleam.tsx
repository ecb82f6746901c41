import { useState } from 'react';
import { View } from 'react-native';

import { gleamPlan } from '@/design/motion/plans/pulses';
import { type LoopStep, LoopView, useLoop } from '@/design/motion/useLoop';
import { useAppColors } from '@/design/theme/useAppColors';
import { withAlpha } from '@/design/tokens/colors';
import { motion } from '@/design/tokens/motion';
import { gradient } from '@/ui/model/gradient';

const plan = gleamPlan(motion.duration);
const STEPS: LoopStep[] = [
  { to: 1, duration: plan.sweep, curve: 'inOut' },
  { to: 1, duration: plan.rest },
];

/** A band of light that sweeps over its parent now and then. The parent has to clip it. */
export function Gleam() {
  const { textInverse } = useAppColors();
  const [width, setWidth] = useState(0);
  const way = useLoop(0, STEPS);
  const clear = withAlpha(textInverse, 0);
  return (
    <View
      className="pointer-events-none absolute inset-0"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <LoopView
        style={{
          position: 'absolute',
          left: 0,
          top: -width,
          bottom: -width,
          width: width / 2,
          transform: [
            { translateX: way.interpolate({ inputRange: [0, 1], outputRange: [-1.5 * width, 2 * width] }) },
            { rotate: `${-plan.slant}deg` },
          ],
          ...gradient(`linear-gradient(90deg, ${clear}, ${withAlpha(textInverse, plan.alpha)}, ${clear})`),
        }}
      />
    </View>
  );
}
