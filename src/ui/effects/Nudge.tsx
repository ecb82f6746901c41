import type { ReactNode } from 'react';

import { type LoopStep, LoopView, useLoop } from '@/design/motion/useLoop';
import { motion } from '@/design/tokens/motion';

const { duration, shift } = motion;
const STEPS: LoopStep[] = [
  { to: shift.hop, duration: 2 * duration.slow, curve: 'inOut' },
  { to: 0, duration: 2 * duration.slow, curve: 'inOut' },
];

/** Hops sideways to draw the eye. */
export function Nudge({ children }: { children: ReactNode }) {
  const hop = useLoop(0, STEPS);
  return <LoopView style={{ transform: [{ translateX: hop }] }}>{children}</LoopView>;
}
