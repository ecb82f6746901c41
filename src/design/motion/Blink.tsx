/*
 * Squeezes its children's height and opens it again in a loop, with steps worked out once for all
 * instances.
 */
import { type ReactNode, useState } from 'react';

import { blinkPlan } from '@/design/motion/plans/pulses';
import { type LoopStep, LoopView, useLoop } from '@/design/motion/useLoop';
import { motion } from '@/design/tokens/motion';

const plan = blinkPlan(motion.duration);
const STEPS: LoopStep[] = [
  { to: 1, duration: plan.open },
  { to: plan.shut, duration: plan.close, curve: 'inOut' },
  { to: 1, duration: plan.close, curve: 'inOut' },
];

/** Closes an icon now and then, like an eye. */
export function Blink({ children }: { children: ReactNode }) {
  // Drawn once per mount, so re-renders keep the same wait, while several icons on a screen blink
  // at different times.
  const [wait] = useState(() => Math.random() * plan.cycle);
  const height = useLoop(1, STEPS, { wait });
  return <LoopView style={{ transform: [{ scaleY: height }] }}>{children}</LoopView>;
}
