import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useLive } from '@/design/live/useLive';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import { type LoopStep, turnOf } from '@/design/motion/loopSteps';

// In a browser, `Animated` would update each view by JavaScript at every frame. So loops become browser animations.

/** Milliseconds from one keyframe to the next. */
const FRAME = 20;

type Curve = { inputRange: number[]; outputRange: (number | string)[] };
type Clock = { duration: number; delay: number };

/** A value for every moment of a cycle. */
class Loop {
  /** Null while it rests. */
  clock: Clock | null;
  /** Two loops with the same name have the same keyframes. */
  name: string;
  at: (moment: number) => number;
  unit: string;

  constructor(clock: Clock | null, name: string, at: Loop['at'], unit = '') {
    this.clock = clock;
    this.name = name;
    this.at = at;
    this.unit = unit;
  }

  interpolate({ inputRange, outputRange }: Curve) {
    const outputs = outputRange.map((output) => parseFloat(`${output}`));
    const unit = /[a-z%]*$/.exec(`${outputRange[0]}`)![0];
    const name = `${this.name} ${inputRange.join()} ${outputRange.join()}`;
    return new Loop(this.clock, name, (moment) => along(inputRange, outputs, this.at(moment)), unit);
  }
}

export const lagged = ({ clock, name, at }: Loop, fraction: number) =>
  new Loop(clock, `${name} -${fraction}`, (moment) => (at(moment) + 1 - fraction) % 1);

export function useLoop(rest: number, steps: readonly LoopStep[], { from = rest, wait = 0 } = {}) {
  const live = useLive();
  const runs = !useReducedMotion() && live;
  const { length, inputRange, outputRange } = turnOf(from, steps);
  if (!runs || !length) return new Loop(null, '', () => rest);
  const clock = { duration: length, delay: wait };
  return new Loop(clock, JSON.stringify([from, steps]), (moment) => along(inputRange, outputRange, moment));
}

type Moving = { opacity?: unknown; transform?: Record<string, unknown>[] };

export function LoopView({ style, ...rest }: { style: StyleProp<ViewStyle>; children?: ReactNode }) {
  const view = useRef<View>(null);
  const { opacity, transform } = StyleSheet.flatten(style) as Moving;
  const loops = [opacity, ...(transform ?? []).flatMap(Object.values)].filter((value) => value instanceof Loop);
  const clock = loops[0]?.clock;
  const name = clock && JSON.stringify({ opacity, transform }, (key, value) => (key === 'clock' ? undefined : value));

  const start = useEffectEvent((named: string) => {
    const element = view.current as unknown as HTMLElement;
    const frames = framesOf(named, { opacity, transform }, clock!.duration);
    return element.animate(frames, { ...clock, iterations: Infinity });
  });
  useEffect(() => {
    if (!name) return;
    const animation = start(name);
    return () => animation.cancel();
  }, [name, clock?.delay]);

  return <View {...rest} ref={view} style={[style, poseAt(0, { opacity, transform }) as ViewStyle]} />;
}

const known = new Map<string, Keyframe[]>();

/** Cached for all elements with the same animation. Of a pause, only the first and last frame are kept. */
function framesOf(name: string, moving: Moving, duration: number) {
  if (!known.has(name)) {
    const count = Math.ceil(duration / FRAME);
    // Just before the end, where a cycle has already jumped back to its start.
    const poses = Array.from({ length: count + 1 }, (_, i) => poseAt(Math.min(i / count, 1 - 1e-6), moving));
    const texts = poses.map((pose) => JSON.stringify(pose));
    const frames = poses.map((pose, i) => ({ ...pose, offset: i / count }));
    known.set(
      name,
      frames.filter((_, i) => texts[i] !== texts[i - 1] || texts[i] !== texts[i + 1]),
    );
  }
  return known.get(name)!;
}

function poseAt(moment: number, { opacity, transform }: Moving) {
  const read = (value: unknown) =>
    value instanceof Loop ? `${value.at(moment).toFixed(3)}${value.unit}` : String(value);
  const written = ([kind, value]: [string, unknown]) =>
    `${kind}(${read(value)}${kind.startsWith('translate') ? 'px' : ''})`;
  return {
    ...(opacity !== undefined && { opacity: Number(read(opacity)) }),
    ...(transform && { transform: transform.flatMap(Object.entries).map(written).join(' ') }),
  };
}

/** Linear interpolation between a curve's points. The first and the last line continue beyond them. */
function along(inputs: number[], outputs: number[], input: number) {
  let end = 1;
  while (end < inputs.length - 1 && inputs[end]! < input) end++;
  const span = inputs[end]! - inputs[end - 1]!;
  const share = span ? (input - inputs[end - 1]!) / span : 1;
  return outputs[end - 1]! + (outputs[end]! - outputs[end - 1]!) * share;
}
