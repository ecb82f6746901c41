import type { ReactNode } from 'react';

import { type LoopStep, LoopView, useLoop } from '@/design/motion/useLoop';
import { motion } from '@/design/tokens/motion';

const { duration, shift } = motion;
const STEPS: LoopStep[] = [
  { to: shift.hop, duration: 2 * duration.slow, curve: 'inOut' },
  { to: 0, duration: 2 * duration.slow, curve: 'inOut' },
];

/** Moves its content sideways again and again, to attract attention. */
export function Nudge({ children }: { children: ReactNode }) {
  const hop = useLoop(0, STEPS);
  return <LoopView style={{ transform: [{ translateX: hop }] }}>{children}</LoopView>;
}
