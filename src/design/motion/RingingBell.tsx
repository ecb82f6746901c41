/*
 * Shows a toggle for stock notices and plays a short ring whenever `waiting` flips. The flip is
 * noticed in an effect, which starts three shared values; two animated styles read them, one for
 * the bell and one for the whole button.
 */
import Bell from 'lucide-react-native/icons/bell';
import BellRing from 'lucide-react-native/icons/bell-ring';
import { useEffect, useRef } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';

import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { BELL_HOPS, BELL_NUDGES, BELL_SWINGS, ringPlan } from '@/design/motion/plans/swings';
import { useAppColors } from '@/design/theme/useAppColors';
import { motion } from '@/design/tokens/motion';
import { glyph } from '@/design/tokens/scales';

const STEP = { duration: ringPlan(motion.duration).step, easing: EASE.enter };

const LABELS = {
  compact: { off: 'product:notifyShort', on: 'product:notifyingShort' },
  full: { off: 'product:notifyMe', on: 'product:notifying' },
} as const;

type Props = { waiting: boolean; onPress: () => void; busy?: boolean; compact?: boolean };

/** The button for a notice when a product is back in stock. Its bell rings when it is switched on or off. */
export function RingingBell({ waiting, onPress, busy, compact = false }: Props) {
  const { t } = useTranslation();
  const { onSolid } = useAppColors();
  const { swung, nudged } = useRing(waiting);
  const Icon = waiting ? BellRing : Bell;
  // The outer view nudges the whole button sideways, while the inner one swings only the bell. The
  // accessibility label is the same in both states, as `pressed` carries the difference.
  return (
    <Animated.View style={[{ flexShrink: 1, flexGrow: compact ? 0 : 1 }, nudged]}>
      <ActionButton
        block
        size={compact ? 'sm' : 'md'}
        label={t(LABELS[compact ? 'compact' : 'full'][waiting ? 'on' : 'off'])}
        accessibilityLabel={t('product:notifyMe')}
        pressed={waiting}
        busy={busy}
        onPress={onPress}
        className={compact ? 'px-md' : undefined}
        glyph={
          <Animated.View style={swung}>
            <Icon size={glyph.xl} color={onSolid} fill={waiting ? onSolid : 'none'} />
          </Animated.View>
        }
      />
    </Animated.View>
  );
}

function useRing(waiting: boolean) {
  const reduced = useReducedMotion();
  const tilt = useSharedValue(0);
  const lift = useSharedValue(0);
  const nudge = useSharedValue(0);
  // Starts with the first `waiting`, so a button that mounts already switched on doesn't ring.
  const seen = useRef(waiting);

  useEffect(() => {
    const flipped = seen.current !== waiting;
    // Stored before the early return, so that a flip under reduced motion counts as seen.
    // Otherwise the bell would ring late, when the setting is switched off and the effect runs
    // again.
    seen.current = waiting;
    if (!flipped || reduced) return;
    tilt.set(through(BELL_SWINGS, 1));
    // Negative, because a smaller `translateY` is higher up.
    lift.set(through(BELL_HOPS, -motion.shift.lift));
    nudge.set(through(BELL_NUDGES, motion.shift.drift));
  }, [waiting, reduced, tilt, lift, nudge]);

  return {
    swung: useAnimatedStyle(() => ({ transform: [{ translateY: lift.get() }, { rotate: `${tilt.get()}deg` }] })),
    nudged: useAnimatedStyle(() => ({ transform: [{ translateX: nudge.get() }] })),
  };
}

/**
 * Skips the first entry, since `withTiming` starts from wherever the value is now. A second press
 * in mid-ring therefore goes on from there without a jump.
 */
const through = (swings: readonly number[], by: number) =>
  withSequence(...swings.slice(1).map((to) => withTiming(to * by, STEP)));
