/*
 * Stretches a chat icon by one looping value from 0 to 1, which drives its width and its height by
 * separate amounts.
 */
import MessageCircle from 'lucide-react-native/icons/message-circle';
import type { ComponentProps } from 'react';

import type { IconType } from '@/design/feedback/ToneIcon';
import { PUFF_SHAPE, puffPlan } from '@/design/motion/plans/pulses';
import { type LoopStep, LoopView, useLoop } from '@/design/motion/useLoop';
import { motion } from '@/design/tokens/motion';

const plan = puffPlan(motion.duration.fast, motion.dwell.notice);
/**
 * The last step goes from 0 to 0, so it only lets time pass before the next puff.
 */
const STEPS: LoopStep[] = [
  { to: 1, duration: plan.leg, curve: 'enter' },
  { to: 0, duration: plan.leg, curve: 'enter' },
  { to: 0, duration: plan.rest },
];

/** The icon of a chat, which puffs itself up now and then. */
export function PuffingBubble(icon: ComponentProps<IconType>) {
  const puffed = useLoop(0, STEPS);
  // At 0 the scale is 1, the icon's own size; at 1 it is `fullest`.
  const upTo = (fullest: number) => puffed.interpolate({ inputRange: [0, 1], outputRange: [1, fullest] });
  return (
    <LoopView style={{ transform: [{ scaleX: upTo(PUFF_SHAPE.wide) }, { scaleY: upTo(PUFF_SHAPE.flat) }] }}>
      <MessageCircle {...icon} />
    </LoopView>
  );
}
