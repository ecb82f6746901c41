import { FadeInDown, LinearTransition, ZoomIn } from 'react-native-reanimated';

import { EASE } from '@/design/motion/ease';
import { motion } from '@/design/tokens/motion';

// Reanimated's own ones: browsers can't play custom ones, and with keyframes a view would stay at its first place.
const { base, slow } = motion.duration;

export const riseIn = FadeInDown.duration(slow).easing(EASE.enter);
export const climbIn = FadeInDown.duration(base).easing(EASE.enter);
export const POP = ZoomIn.duration(slow).easing(EASE.enter);
export const SLIDE = LinearTransition.duration(slow).easing(EASE.enter);
