import { useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useAnimatedStyle, useSharedValue, withDelay, withSequence, withTiming } from 'react-native-reanimated';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { motion } from '@/design/tokens/motion';
import { spacing } from '@/design/tokens/scales';

const { fast, base, slow } = motion.duration;

/** The button's wiggle in degrees, and how long each of the three movements takes. */
const SWINGS = [-14, 14, -14, 0];
const WIGGLE = 2 * fast;
const SLIDE = slow;
const FOLD = slow + base;
const AWAY = 2 * spacing.xxl;

/** Takes a row away: its button wiggles, it slides out and its gap closes. If it is still there then, it comes back. */
export function useSlideAway(onRemove: () => Promise<unknown>) {
  const reduced = useReducedMotion();
  const [removing, setRemoving] = useState(false);
  const running = useRef(false);
  const shake = useSharedValue(0);
  const away = useSharedValue(0);
  const fold = useSharedValue(1);
  const tall = useSharedValue(0);

  const rest = () => {
    running.current = false;
    setRemoving(false);
    away.set(0);
    fold.set(1);
  };
  const finish = () => void onRemove().then(rest, rest);

  const remove = () => {
    if (running.current) return;
    running.current = true;
    setRemoving(true);
    if (reduced) return finish();
    const swing = { duration: WIGGLE / SWINGS.length, easing: EASE.inOut };
    shake.set(withSequence(...SWINGS.map((degrees) => withTiming(degrees, swing))));
    away.set(withDelay(WIGGLE, withTiming(1, { duration: SLIDE, easing: EASE.leave })));
    fold.set(withDelay(WIGGLE + SLIDE, withTiming(0, { duration: FOLD, easing: EASE.inOut })));
    // By a timer that outlives the row: an animation that is cut short reports no end.
    setTimeout(finish, WIGGLE + SLIDE + FOLD);
  };

  const rowStyle = useAnimatedStyle(() => ({
    opacity: 1 - away.get(),
    height: fold.get() < 1 ? tall.get() * fold.get() : 'auto',
    transform: [{ translateX: -away.get() * AWAY }],
  }));
  const buttonStyle = useAnimatedStyle(() => ({ transform: [{ rotate: `${shake.get()}deg` }] }));
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (!running.current) tall.set(nativeEvent.layout.height);
  };

  return { removing, remove, rowStyle, buttonStyle, measure };
}
