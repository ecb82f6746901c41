import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';

import { useLive } from '@/design/live/useLive';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import { type LoopStep, turnOf } from '@/design/motion/loopSteps';

export type { LoopStep };

export type LoopValue = Animated.Value | Animated.AnimatedInterpolation<number>;

/** A view whose opacity and transforms can be values of `useLoop`. It moves without re-rendering. */
export const LoopView = Animated.View;

/** The same clock, delayed by a fraction of its cycle. */
export const lagged = (clock: LoopValue, fraction: number) =>
  Animated.modulo(Animated.add(clock, 1 - fraction), 1) as LoopValue;

/** An animated value that repeats the steps. It stays at `rest` while it isn't visible, and with reduced motion. */
export function useLoop(rest: number, steps: readonly LoopStep[], { from = rest, wait = 0 } = {}): LoopValue {
  const [clock] = useState(() => new Animated.Value(0));
  const [still] = useState(() => new Animated.Value(rest));
  const [turn, setTurn] = useState(() => prepared(clock, from, steps));
  // Compared by content, since callers may pass a new array at each render.
  if (turn.plan !== planOf(from, steps)) setTurn(prepared(clock, from, steps));
  const live = useLive();
  const runs = !useReducedMotion() && live;

  useEffect(() => {
    if (!runs || !turn.length) return;
    const cycle = Animated.loop(
      Animated.timing(clock, {
        toValue: 1,
        duration: turn.length,
        easing: Easing.linear,
        useNativeDriver: Platform.OS !== 'web',
      }),
    );
    const start = setTimeout(() => cycle.start(), wait);
    return () => {
      clearTimeout(start);
      cycle.stop();
      clock.setValue(0);
    };
  }, [clock, runs, turn, wait]);

  return runs ? turn.value : still;
}

const planOf = (from: number, steps: readonly LoopStep[]) => JSON.stringify([from, steps]);

function prepared(clock: Animated.Value, from: number, steps: readonly LoopStep[]) {
  const { length, ...curve } = turnOf(from, steps);
  return { plan: planOf(from, steps), length, value: clock.interpolate(curve) };
}
