import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { useRowLift } from '@/design/rows/useCenterLift';
import { useAppColors } from '@/design/theme/useAppColors';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { withAlpha } from '@/design/tokens/colors';
import { motion } from '@/design/tokens/motion';
import { spacing } from '@/design/tokens/scales';
import { gradient } from '@/ui/model/gradient';

const FADE = { duration: motion.duration.slow, easing: EASE.enter };
const UNDERNEATH = {
  position: 'absolute',
  left: spacing.sm,
  right: spacing.sm,
  bottom: -spacing.lg,
  height: 2 * spacing.xl,
  pointerEvents: 'none',
} as const;

/** The shadow under a lifted card, in light mode. */
export function LiftFoot() {
  const { text } = useAppColors();
  const { mode } = useThemeMode();
  const reduced = useReducedMotion();
  const shown = useRowLift() && !reduced;
  const opacity = useDerivedValue(() => withTiming(shown ? 1 : 0, FADE));
  const faded = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  if (mode === 'dark') return null;
  const shadow = gradient(`radial-gradient(ellipse closest-side, ${withAlpha(text, 0.2)}, ${withAlpha(text, 0)})`);
  return <Animated.View style={[UNDERNEATH, shadow, faded]} />;
}
