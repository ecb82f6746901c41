import type { ReactNode } from 'react';

import { type LoopValue, LoopView, useLoop } from '@/design/motion/useLoop';
import { motion } from '@/design/tokens/motion';

const { duration, shift } = motion;

/** Milliseconds from one hop to the next. */
export const HOP_BEAT = 2 * duration.base + 3 * duration.slow;
export const CALM_BEAT = 2 * HOP_BEAT;

const SAMPLES = Array.from({ length: 49 }, (_, i) => i / 48);

type Props = {
  every?: number;
  /** Half as high. */
  soft?: boolean;
  children: ReactNode;
};

/** Hops now and then to draw the eye; `lag` keeps neighbours from hopping together. */
export function Hop({ lag = 0, every = HOP_BEAT, ...rest }: Props & { lag?: number }) {
  return <HopTo clock={useHopClock(every, lag)} every={every} {...rest} />;
}

/** Runs from 0 to 1 in each beat. */
export function useHopClock(every: number, lag = 0) {
  return useLoop(0, [{ to: 1, duration: every }, { to: 0 }], { wait: lag % every });
}

/** One of several that hop to the same clock. */
export function HopTo({ clock, every = HOP_BEAT, soft, children }: Props & { clock: LoopValue }) {
  const translateY = clock.interpolate({ inputRange: SAMPLES, outputRange: heightsOf(every, soft) });
  return <LoopView style={{ transform: [{ translateY }] }}>{children}</LoopView>;
}

const known = new Map<string, number[]>();

/** Worked out once for each kind of hop, of which every card has several. */
function heightsOf(every: number, soft = false) {
  const kind = `${every} ${soft}`;
  const top = soft ? -shift.bob : -shift.hop;
  const heights = known.get(kind) ?? SAMPLES.map((share) => top * heightAt((share * every) / duration.base));
  known.set(kind, heights);
  return heights;
}

/** Up by 1, down with one small bounce by 2, and then at rest. */
function heightAt(time: number) {
  if (time < 1) return 1 - (1 - time) ** 2;
  return time < 2 ? Math.abs(Math.cos(1.5 * Math.PI * (time - 1))) * (2 - time) : 0;
}
