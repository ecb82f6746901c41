import { FadeInDown, LinearTransition, ZoomIn } from 'react-native-reanimated';

import { EASE } from '@/design/motion/ease';
import { motion } from '@/design/tokens/motion';

// Ready-made ones: a browser plays no custom ones, and keyframes would leave a view fixed where it first stood.
const { base, slow } = motion.duration;

export const riseIn = FadeInDown.duration(slow).easing(EASE.enter);
export const climbIn = FadeInDown.duration(base).easing(EASE.enter);
export const POP = ZoomIn.duration(slow).easing(EASE.enter);
export const SLIDE = LinearTransition.duration(slow).easing(EASE.enter);
