import type { ReactNode } from 'react';

import { type LoopValue, LoopView, useLoop } from '@/design/motion/useLoop';
import { motion } from '@/design/tokens/motion';

const { duration, shift } = motion;

/** Milliseconds that a hop takes. */
export const HOP_TIME = 2 * duration.base;
/** Milliseconds from the start of one hop to the next. */
const HOP_BEAT = HOP_TIME + 3 * duration.slow;
export const CALM_BEAT = 2 * HOP_BEAT;

const SAMPLES = Array.from({ length: 49 }, (_, i) => i / 48);

type Props = {
  every?: number;
  /** Makes the hops half as high. */
  soft?: boolean;
  children: ReactNode;
};

/**
 * Makes its content hop now and then, to attract attention. With a `lag` in milliseconds, neighbours don't hop
 * together.
 */
export function Hop({ lag = 0, every = HOP_BEAT, ...rest }: Props & { lag?: number }) {
  return <HopTo clock={useHopClock(every, lag)} every={every} {...rest} />;
}

/** A loop from 0 to 1 that takes `every` milliseconds. */
export function useHopClock(every: number, lag = 0) {
  return useLoop(0, [{ to: 1, duration: every }, { to: 0 }], { wait: lag % every });
}

/** For several elements that hop to the same clock. */
export function HopTo({ clock, every = HOP_BEAT, soft, children }: Props & { clock: LoopValue }) {
  const translateY = clock.interpolate({ inputRange: SAMPLES, outputRange: heightsOf(every, soft) });
  return <LoopView style={{ transform: [{ translateY }] }}>{children}</LoopView>;
}

const known = new Map<string, number[]>();

/** Cached for each kind of hop, since every card has several. */
function heightsOf(every: number, soft = false) {
  const kind = `${every} ${soft}`;
  const top = soft ? -shift.bob : -shift.hop;
  const heights = known.get(kind) ?? SAMPLES.map((share) => top * heightAt((share * every) / duration.base));
  known.set(kind, heights);
  return heights;
}

/** The height at a time: at the top at 1, back on the ground at 2 after a small bounce, and then at rest. */
function heightAt(time: number) {
  if (time < 1) return 1 - (1 - time) ** 2;
  return time < 2 ? Math.abs(Math.cos(1.5 * Math.PI * (time - 1))) * (2 - time) : 0;
}
