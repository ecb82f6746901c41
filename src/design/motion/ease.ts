/*
 * Turns the curves of the motion tokens into Reanimated easings once, so that animations share
 * them by name.
 */
import { Easing } from 'react-native-reanimated';

import { type Curve, motion } from '@/design/tokens/motion';

const bezier = (curve: Curve) => Easing.bezier(...curve);

export const EASE = {
  enter: bezier(motion.curve),
  leave: bezier(motion.curveOut),
  inOut: bezier(motion.curveInOut),
  linear: bezier(motion.curveLinear),
  spin: bezier(motion.spin.curve),
};
