import { cubicBezier } from '@/design/motion/timing';
import { motion } from '@/design/tokens/motion';

const CURVES = {
  linear: cubicBezier(motion.curveLinear),
  enter: cubicBezier(motion.curve),
  inOut: cubicBezier(motion.curveInOut),
};

/** A step without a duration is a jump. */
export type LoopStep = { to: number; duration?: number; curve?: keyof typeof CURVES };

const SLICES = 8;

/** Turns the steps into one piecewise linear curve over a cycle from 0 to 1. */
export function turnOf(from: number, steps: readonly LoopStep[]) {
  const length = steps.reduce((sum, { duration = 0 }) => sum + duration, 0);
  const inputRange = [0];
  const outputRange = [from];
  let value = from;
  let elapsed = 0;
  for (const { to, duration = 0, curve = 'linear' } of steps) {
    for (let slice = 1; slice <= (duration ? SLICES : 1); slice++) {
      const share = duration ? slice / SLICES : 1;
      inputRange.push(length ? (elapsed + duration * share) / length : 1);
      outputRange.push(value + (to - value) * CURVES[curve](share));
    }
    elapsed += duration;
    value = to;
  }
  return { length, inputRange, outputRange };
}
