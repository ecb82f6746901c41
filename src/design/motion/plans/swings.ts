import { LEAN } from '@/design/motion/plans/drive';
import type { Durations } from '@/design/tokens/motion';

// Each list begins and ends at rest; a leg leads from one entry to the next.

/** Shares of the full tilt. */
export const JITTER_SWINGS = [0, -1, 1, -1, 1, -0.5, 0.5, 0] as const;
/** Degrees, lifts and drifts of a bell. */
export const BELL_SWINGS = [0, -14, 14, -12, 12, -8, 8, 0] as const;
export const BELL_HOPS = [0, 1, 1, 0.5, 0, 0, 0, 0] as const;
export const BELL_NUDGES = [0, 1, -1, 1, -0.5, 0] as const;
/** The icon of a button that refuses a press. */
export const SHIVER_SIDES = [0, -1, 1, -1, 1, 0] as const;

const legs = (swings: readonly number[]) => swings.length - 1;

export function jitterPlan({ fast, ambient }: Durations) {
  const of = (step: number, rest: number, grows: boolean) => ({
    step,
    rest,
    cycle: step * legs(JITTER_SWINGS) + rest,
    grows,
  });
  return { ...of(fast / 2, ambient, true), tilt: -LEAN.back, soft: of(fast, ambient * 2, false) };
}

/** Grown by `grow` at the end of each swing. */
export const jitterScale = (swing: number, grow: number) => 1 + Math.abs(swing) * (grow - 1);

export function ringPlan({ fast }: Durations) {
  const step = fast / 2;
  return { step, ring: step * legs(BELL_SWINGS), nudge: step * legs(BELL_NUDGES) };
}
