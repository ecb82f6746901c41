import { LinearTransition, withSpring, withTiming } from 'react-native-reanimated';

import { EASE } from '@/design/motion/ease';
import { motion } from '@/design/tokens/motion';

const { duration, enter, pop, shift, spring } = motion;
const appear = { duration: duration.base, easing: EASE.enter };
const flash = { duration: duration.fast, easing: EASE.enter };

/** A dialog. */
export function riseIn() {
  'worklet';
  return {
    initialValues: { opacity: 0, transform: [{ translateY: enter.rise }, { scale: enter.scale }] },
    animations: {
      opacity: withTiming(1, appear),
      transform: [{ translateY: withSpring(0, spring.gentle) }, { scale: withSpring(1, spring.gentle) }],
    },
  };
}

/** A notice. */
export function climbIn() {
  'worklet';
  return {
    initialValues: { opacity: 0, transform: [{ translateY: shift.rise }] },
    animations: { opacity: withTiming(1, appear), transform: [{ translateY: withTiming(0, appear) }] },
  };
}

/** Under reduced motion its caller leaves it out, as it does `SLIDE`. */
export function POP() {
  'worklet';
  return {
    initialValues: { opacity: 0, transform: [{ scale: pop }] },
    animations: { opacity: withTiming(1, flash), transform: [{ scale: withSpring(1, spring.bouncy) }] },
  };
}

/** Springs to a new place and size. */
export const SLIDE = LinearTransition.springify()
  .damping(spring.firm.damping)
  .stiffness(spring.firm.stiffness)
  .mass(spring.firm.mass);
