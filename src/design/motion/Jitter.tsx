/*
 * Tilts and scales its children from one looping swing between -1 and 1. The loud and the soft
 * variant are both worked out once at load, and `soft` only picks between them.
 */
import type { ReactNode } from 'react';

import { JITTER_SWINGS, jitterPlan, jitterScale } from '@/design/motion/plans/swings';
import { LoopView, useLoop } from '@/design/motion/useLoop';
import { motion } from '@/design/tokens/motion';

const PLAN = jitterPlan(motion.duration);
const TILT = { inputRange: [-1, 1], outputRange: [`${-PLAN.tilt}deg`, `${PLAN.tilt}deg`] };
const LOUD = wiggle(PLAN);
const SOFT = wiggle(PLAN.soft);

/** Wiggles something small now and then, so that it is noticed. */
export function Jitter({ soft = false, children }: { soft?: boolean; children: ReactNode }) {
  const { legs, scale } = soft ? SOFT : LOUD;
  const swing = useLoop(0, legs);
  return (
    <LoopView style={{ transform: [{ rotate: swing.interpolate(TILT) }, { scale: swing.interpolate(scale) }] }}>
      {children}
    </LoopView>
  );
}

function wiggle({ step, rest, grows }: Pick<typeof PLAN, 'step' | 'rest' | 'grows'>) {
  // The first swing gets no leg, because the loop already starts from the 0 given to `useLoop`.
  // The closing leg to 0 also holds the rest.
  const [, ...swings] = JITTER_SWINGS;
  const inputRange = [-1, 0, 1];
  return {
    legs: [...swings.map((to) => ({ to, duration: step })), { to: 0, duration: rest }],
    scale: { inputRange, outputRange: inputRange.map((swing) => jitterScale(swing, grows ? motion.grow : 1)) },
  };
}
