import type { Durations } from '@/design/tokens/motion';

// Repeated movements: milliseconds, and shares of a cycle.

/** A chat bubble at its fullest. */
export const PUFF_SHAPE = { wide: 1.16, flat: 0.94 };

export function puffPlan(leg: number, rest: number) {
  const cycle = 2 * leg + rest;
  return { leg, rest, cycle, top: leg / cycle, back: (2 * leg) / cycle };
}

export const URGENT_SWELL = 1.08;

/** Two beats, then a rest. */
export function heartbeatPlan(leg: number, rest: number) {
  const cycle = 4 * leg + rest;
  const beats = [1, URGENT_SWELL, 1, URGENT_SWELL, 1].map((swell, i) => ({ offset: (i * leg) / cycle, swell }));
  return { leg, rest, cycle, steps: [...beats, { offset: 1, swell: 1 }] };
}

/** A band of light that passes over what is on sale. */
export function gleamPlan({ slow, ambient }: Durations) {
  const sweep = slow * 10;
  return { sweep, rest: ambient, cycle: sweep + ambient, slant: -25, alpha: 0.55 };
}

/** Stars that hop one after the other. */
export function starWavePlan({ base, ambient }: Durations, stars: number, quiet: boolean) {
  const hop = base * 2;
  return { rise: base, hop, cycle: hop * stars + ambient * (quiet ? 2 : 1) };
}

/** An icon that blinks like an eye. */
export function blinkPlan({ slow, ambient }: Durations) {
  const open = ambient * 2;
  return { open, close: slow, cycle: open + slow * 2, shut: 0.1 };
}
