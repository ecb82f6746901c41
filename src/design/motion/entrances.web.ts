import { FadeInDown, LinearTransition, ZoomIn } from 'react-native-reanimated';

import { EASE } from '@/design/motion/ease';
import { motion } from '@/design/tokens/motion';

// Ready-made ones: in a browser the runtime knows no others, and pins what came in by keyframes where it then stood.
const { base, slow } = motion.duration;

export const riseIn = FadeInDown.duration(slow).easing(EASE.enter);
export const climbIn = FadeInDown.duration(base).easing(EASE.enter);
export const POP = ZoomIn.duration(slow).easing(EASE.enter);
export const SLIDE = LinearTransition.duration(slow).easing(EASE.enter);
