import Heart from 'lucide-react-native/icons/heart';
import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
  type EasingFunctionFactory,
} from 'react-native-reanimated';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { useRowKey } from '@/design/rows/useRowKey';
import { useAppColors } from '@/design/theme/useAppColors';
import { motion } from '@/design/tokens/motion';

const LENGTH = motion.duration.slow * 1.5;
/** How far the halves of a broken heart move and tilt, in points and degrees. */
const SPLIT = 8;
const TILT = 24;

/** The scales of a beating heart, which starts at the first. */
const [first, ...beats] = [0.3, 1.35, 0.9, 1] as const;
/** The directions of the sparks, in radians. */
const SPARKS = Array.from({ length: 10 }, (_, i) => (i / 10) * 2 * Math.PI);
const SPARK_REACH = 32;

type Props = { favorite: boolean; size: number };

/** A heart that beats and sparks when something becomes a favourite, and breaks in two when that is undone. */
export function HeartPop({ favorite, size }: Props) {
  const colors = useAppColors();
  const reduced = useReducedMotion();
  const row = useRowKey();
  const [shown, setShown] = useState({ row, favorite, toggles: 0 });
  if (shown.row !== row) setShown({ row, favorite, toggles: 0 });
  else if (shown.favorite !== favorite) setShown({ row, favorite, toggles: shown.toggles + 1 });

  const heart = (
    <Heart size={size} color={favorite ? colors.danger : colors.text} fill={favorite ? colors.danger : 'none'} />
  );
  // Most hearts of a list are never pressed, so they are only an icon.
  if (!shown.toggles || reduced) return heart;
  return (
    <View key={shown.toggles} className="items-center justify-center" style={{ width: size, height: size }}>
      {favorite ? <Beating>{heart}</Beating> : heart}
      <View className="pointer-events-none absolute inset-0 flex-row items-center justify-center">
        {favorite
          ? SPARKS.map((turn) => <Spark key={turn} turn={turn} />)
          : ([-1, 1] as const).map((side) => <Half key={side} side={side} size={size} />)}
      </View>
    </View>
  );
}

function Beating({ children }: { children: ReactNode }) {
  const beat = useSharedValue<number>(first);
  useEffect(() => {
    const leg = { duration: LENGTH / beats.length, easing: EASE.enter };
    beat.set(withSequence(...beats.map((scale) => withTiming(scale, leg))));
  }, [beat]);
  const beating = useAnimatedStyle(() => ({ transform: [{ scale: beat.get() }] }));
  return <Animated.View style={beating}>{children}</Animated.View>;
}

/** A shared value that runs from 0 to 1 once, on mount. */
function useWayOut(easing: EasingFunctionFactory) {
  const out = useSharedValue(0);
  useEffect(() => out.set(withTiming(1, { duration: LENGTH, easing })), [out, easing]);
  return out;
}

function Spark({ turn }: { turn: number }) {
  const out = useWayOut(EASE.enter);
  const flying = useAnimatedStyle(() => ({
    position: 'absolute',
    opacity: 1 - out.get(),
    transform: [
      { translateX: Math.cos(turn) * SPARK_REACH * out.get() },
      { translateY: Math.sin(turn) * SPARK_REACH * out.get() },
      { scale: 1 - 0.8 * out.get() },
    ],
  }));
  return (
    <Animated.View style={flying}>
      <View className="h-dot-md w-dot-md rounded-full bg-app-danger" />
    </Animated.View>
  );
}

/** `side` is -1 for the left half and 1 for the right one. */
function Half({ side, size }: { side: -1 | 1; size: number }) {
  const { danger } = useAppColors();
  const out = useWayOut(EASE.leave);
  const falling = useAnimatedStyle(() => ({
    opacity: 1 - out.get(),
    transform: [
      { translateX: side * SPLIT * out.get() },
      { translateY: SPLIT * out.get() },
      { rotate: `${side * TILT * out.get()}deg` },
    ],
  }));
  return (
    <Animated.View style={falling}>
      <View className="overflow-hidden" style={{ width: size / 2, height: size }}>
        <View style={{ marginLeft: side === 1 ? -size / 2 : 0 }}>
          <Heart size={size} color={danger} fill={danger} />
        </View>
      </View>
    </Animated.View>
  );
}
