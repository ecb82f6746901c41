/*
 * Scatters paper pieces once and lets them fall over the whole window, or renders nothing with
 * reduced motion. A single shared clock drives all pieces, and each one works out its own position
 * from it and its delay. The layer takes no touches and is hidden from screen readers.
 */
import { useEffect, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { CONFETTI_FALL, CONFETTI_PIECES, scatterConfetti } from '@/design/motion/plans/confetti';
import { useAppColors } from '@/design/theme/useAppColors';
import { motion } from '@/design/tokens/motion';
import { radius, spacing } from '@/design/tokens/scales';
import { Overlay } from '@/ui/dialogs/Overlay';

const FALL = motion.duration.ambient * CONFETTI_FALL;
/** As a share of the window's height. */
const PAST_THE_EDGE = 1.1;
const TONES = ['danger', 'promo', 'primary', 'success', 'info'] as const;

/** Confetti that falls once over the whole window. */
export function Confetti() {
  if (useReducedMotion()) return null;
  return (
    <Overlay>
      <Burst />
    </Overlay>
  );
}

function Burst() {
  // The initialiser runs once per mount; scattering on each render would make the pieces jump in
  // mid-fall.
  const [pieces] = useState(() => scatterConfetti(CONFETTI_PIECES, motion.duration.ambient));
  const elapsed = useSharedValue(0);

  useEffect(() => {
    // The clock runs linearly from 0 to its own duration, so its value is the time passed in
    // milliseconds. It lasts until the piece with the longest delay is down.
    const duration = FALL + Math.max(...pieces.map(({ delay }) => delay));
    elapsed.set(withTiming(duration, { duration, easing: EASE.linear }));
  }, [elapsed, pieces]);

  return (
    <View aria-hidden pointerEvents="none" className="absolute inset-0 overflow-hidden">
      {pieces.map((piece) => (
        <Bit key={piece.tone} piece={piece} elapsed={elapsed} />
      ))}
    </View>
  );
}

type BitProps = { piece: ReturnType<typeof scatterConfetti>[number]; elapsed: SharedValue<number> };

function Bit({ piece: { left, delay, spin, drift, streamer, tone }, elapsed }: BitProps) {
  const { width, height } = useWindowDimensions();
  const colors = useAppColors();
  const falling = useAnimatedStyle(() => {
    // Share of the fall, held between 0 and 1. If FALL were 3000 and the delay 500, the piece
    // would rest until 500, be halfway at 2000 and stay at its end from 3500 on.
    const fallen = Math.min(1, Math.max(0, (elapsed.get() - delay) / FALL));
    return {
      transform: [
        { translateY: fallen * height * PAST_THE_EDGE },
        { translateX: fallen * drift * width },
        { rotate: `${fallen * spin}deg` },
      ],
    };
  });
  // Starts above the upper edge by the height of a streamer, the tallest piece, so nothing shows
  // before its delay is over. The tone wraps around the five colours: 7 gives index 2. It also
  // serves as the React key, so it has to differ between pieces.
  const paper = {
    position: 'absolute',
    top: -spacing.lg,
    left: `${left * 100}%`,
    width: streamer ? spacing.xs : spacing.sm,
    height: streamer ? spacing.lg : spacing.sm,
    borderRadius: radius.sm,
    backgroundColor: colors[TONES[tone % TONES.length]!],
  } as const;
  return <Animated.View className="web:will-change-transform" style={[paper, falling]} />;
}
