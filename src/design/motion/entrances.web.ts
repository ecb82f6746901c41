import { Keyframe, LinearTransition } from 'react-native-reanimated';

import { EASE } from '@/design/motion/ease';
import { motion } from '@/design/tokens/motion';

const { duration, enter, pop, shift } = motion;

// Browsers play keyframes alone, so curves stand in for the springs.

export const riseIn = new Keyframe({
  0: { opacity: 0, transform: [{ translateY: enter.rise }, { scale: enter.scale }] },
  100: { opacity: 1, transform: [{ translateY: 0 }, { scale: 1 }], easing: EASE.enter },
}).duration(duration.slow);

export const climbIn = new Keyframe({
  0: { opacity: 0, transform: [{ translateY: shift.rise }] },
  100: { opacity: 1, transform: [{ translateY: 0 }], easing: EASE.enter },
}).duration(duration.base);

export const POP = new Keyframe({
  0: { opacity: 0, transform: [{ scale: pop }] },
  100: { opacity: 1, transform: [{ scale: 1 }], easing: EASE.enter },
}).duration(duration.slow);

export const SLIDE = LinearTransition.duration(duration.slow).easing(EASE.enter);
