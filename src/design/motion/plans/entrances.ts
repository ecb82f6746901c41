import { LinearTransition, withSpring, withTiming } from 'react-native-reanimated';

import { EASE } from '@/design/motion/ease';
import { motion } from '@/design/tokens/motion';

const { duration, enter, pop, shift, spring } = motion;
const appear = { duration: duration.base, easing: EASE.enter };
const flash = { duration: duration.fast, easing: EASE.enter };

/** The entering animation of dialogs. */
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

/** The entering animation of toasts. */
export function climbIn() {
  'worklet';
  return {
    initialValues: { opacity: 0, transform: [{ translateY: shift.rise }] },
    animations: { opacity: withTiming(1, appear), transform: [{ translateY: withTiming(0, appear) }] },
  };
}

/** With reduced motion, the caller has to leave out this one and `SLIDE`. */
export function POP() {
  'worklet';
  return {
    initialValues: { opacity: 0, transform: [{ scale: pop }] },
    animations: { opacity: withTiming(1, flash), transform: [{ scale: withSpring(1, spring.bouncy) }] },
  };
}

/** Moves a view to its new place and size with a spring. */
export const SLIDE = LinearTransition.springify()
  .damping(spring.firm.damping)
  .stiffness(spring.firm.stiffness)
  .mass(spring.firm.mass);
