import type { WheelFacts } from '@/api/types/wheelFacts';
import type { WheelSpin } from '@/api/types/wheelSpin';

// Angles are in degrees clockwise and may exceed 360. `progress` runs from 0 to 1 over a spin.

export type SpinKeyframe = { offset: number; angle: number };

const SIX_TURNS = 2160;
/** The share of the spin after which the wheel has overshot its stop. In the rest it swings back. */
const SPIN_RUN = 0.84;
/** The share of that run in which it accelerates, and the exponent with which it slows down. */
const SPIN_KICK = 0.06;
const SPIN_DRAG = 2.6;
const SPIN_STEPS = 160;
const FLAP_SAMPLES = 600;
/** How long the pointer is pushed aside by a slice's edge, as a share of the spin, and how far. */
const FLAP_TICK = 0.012;
const FLAP_DEG = -24;
export const SNAP_DEGS = [0, -34, 12, -4, 0];

export const sliceAngle = (slices: number) => (slices > 0 ? 360 / slices : 360);

/** The angle at which the slice with this index is under the pointer. */
export const wheelStop = (index: number, slices: number) => SIX_TURNS - index * sliceAngle(slices);

/** Less than half a slice for any `draw` from -0.5 to 0.5, so that the pointer stays on the winning slice. */
export const wheelOvershoot = (slices: number, draw = 0) => sliceAngle(slices) * (0.44 - (draw + 0.5) * 0.3);

/** The result of a spin whose answer was lost, worked out from the change of the balance. */
export function lostSpinResult({ slices, balance }: WheelFacts, now: WheelFacts): WheelSpin | undefined {
  const slice = now.available ? undefined : slices.find(({ coins }) => coins === now.balance - balance);
  return slice && { ...slice, balance: now.balance };
}

export function spinAt(progress: number, stop: number, overshoot: number) {
  if (progress <= SPIN_RUN) return (stop + overshoot) * runAt(progress / SPIN_RUN);
  const settled = Math.min(1, (progress - SPIN_RUN) / (1 - SPIN_RUN));
  return stop + (overshoot * (1 + Math.cos(Math.PI * settled))) / 2;
}

function runAt(share: number) {
  const kick = SPIN_KICK / 2;
  const glide = (1 - SPIN_KICK) / SPIN_DRAG;
  const covered =
    share <= SPIN_KICK
      ? share ** 2 / (2 * SPIN_KICK)
      : kick + glide * (1 - ((1 - share) / (1 - SPIN_KICK)) ** SPIN_DRAG);
  return covered / (kick + glide);
}

export const spinPath = (stop: number, overshoot: number): SpinKeyframe[] =>
  Array.from({ length: SPIN_STEPS + 1 }, (_, step) => ({
    offset: step / SPIN_STEPS,
    angle: spinAt(step / SPIN_STEPS, stop, overshoot),
  }));

/** The pointer's ticks, one for each passing edge. Edges that follow too fast to be seen are skipped. */
export function spinFlaps(stop: number, overshoot: number, slices: number): SpinKeyframe[] {
  const slice = sliceAngle(slices);
  const edgeAt = (sample: number) => Math.floor((spinAt(sample / FLAP_SAMPLES, stop, overshoot) + slice / 2) / slice);
  const ticks: SpinKeyframe[] = [];

  for (let sample = 1; sample <= FLAP_SAMPLES && slices > 1 && stop > 0; sample++) {
    const passed = edgeAt(sample) - edgeAt(sample - 1);
    const offset = sample / FLAP_SAMPLES;
    const rested = offset - (ticks.at(-1)?.offset ?? -Infinity);
    if (!passed || rested < FLAP_TICK || offset + FLAP_TICK > 1) continue;
    ticks.push(
      { offset, angle: 0 },
      { offset: offset + FLAP_TICK / 2, angle: Math.sign(passed) * FLAP_DEG },
      { offset: offset + FLAP_TICK, angle: 0 },
    );
  }
  return [{ offset: 0, angle: 0 }, ...ticks, { offset: 1, angle: 0 }];
}

/** The pins stand `side * share - less` below the top of a face, where the pointer's tip reaches them. */
export const wheelPins = (gap: number, pointer: number, pin: number) => ({
  share: 1 / 3,
  less: gap / 3 + gap - pointer / 8 + pin,
});
