import { LEAN } from '@/design/motion/plans/drive';
import type { Durations } from '@/design/tokens/motion';
import type { spacing } from '@/design/tokens/scales';

/** The flight of a product's picture into the cart. */
const FLIGHT_SHAPE = {
  heldScale: 1.2,
  landedScale: 0.25,
  /** The height of the arc above a straight line. */
  arc: 120,
  /** The share of the flight after which the picture fades. */
  fadeFrom: 0.9,
  /** The longest wait for a landing, as a multiple of the flight. */
  patience: 4,
};

type Box = { x: number; y: number; width: number; height: number };

export type FlightPlan = ReturnType<typeof flightPlan>;

export function flightPlan({ base, slow }: Durations, { md }: typeof spacing) {
  const duration = base + slow + base;
  return { duration, pickupShare: base / duration, patience: duration * FLIGHT_SHAPE.patience, lift: md };
}

/** From the middle of one box to that of another. */
export function flightShift(from: Box, to: Box) {
  return {
    dx: to.x + to.width / 2 - (from.x + from.width / 2),
    dy: to.y + to.height / 2 - (from.y + from.height / 2),
  };
}

/** Where the picture is at `progress`, from 0 to 1: it lifts off, then flies. */
export function flightPose(progress: number, dx: number, dy: number, { pickupShare, lift }: FlightPlan) {
  'worklet';
  const { heldScale, landedScale, arc, fadeFrom } = FLIGHT_SHAPE;
  if (progress < pickupShare) {
    const held = Math.sin(((progress / pickupShare) * Math.PI) / 2);
    return { x: 0, y: -lift * held, scale: 1 + (heldScale - 1) * held, tilt: LEAN.back * held, opacity: 1 };
  }
  const way = (progress - pickupShare) / (1 - pickupShare);
  const eased = way < 0.5 ? 2 * way ** 2 : 1 - (2 - 2 * way) ** 2 / 2;
  return {
    x: dx * eased,
    y: dy * eased - lift * (1 - eased) - arc * Math.sin(Math.PI * eased),
    scale: heldScale - (heldScale - landedScale) * eased,
    tilt: LEAN.back * (1 - eased),
    opacity: eased < fadeFrom ? 1 : (1 - eased) / (1 - fadeFrom),
  };
}
