import Triangle from 'lucide-react-native/icons/triangle';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { useTranslation } from '@/core/format/translation';
import { Press } from '@/design/buttons/Press';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { type LoopStep, LoopView, useLoop } from '@/design/motion/useLoop';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { withAlpha } from '@/design/tokens/colors';
import { motion } from '@/design/tokens/motion';
import { FOCUS_RING } from '@/design/tokens/paints';
import { palettes } from '@/design/tokens/palette';
import { dialogWidth, figure, iconStroke, spacing, stroke } from '@/design/tokens/scales';
import type { DailyWheelState } from '@/features/rewards/model/useWheelOfTheDay';
import { WheelFace } from '@/features/rewards/parts/WheelFace';
import { SNAP_DEGS, spinFlaps, type SpinKeyframe, spinPath } from '@/features/rewards/rules/spin';
import { gradient } from '@/ui/model/gradient';

/** All measures below are for this size. */
export const WHEEL_SIZE = dialogWidth.xs;

const { duration, spin } = motion;
const LIGHTS = 16;
const PULSE: LoopStep[] = [
  { to: motion.dim, duration: duration.slow, curve: 'inOut' },
  { to: 1, duration: duration.slow, curve: 'inOut' },
  { to: 1, duration: duration.slow },
];
/** Fixed colours, since the hub's text can't be read in those of the dark theme. */
const { light } = palettes;
const HUB = `linear-gradient(145deg, ${light.surface} 15%, ${light.promo} 45%, ${light.warning} 100%)`;
const POINTER = {
  position: 'absolute',
  top: WHEEL_SIZE / 3 - spacing.xl,
  left: (WHEEL_SIZE - figure.md) / 2,
  transformOrigin: 'bottom',
} as const;

/** The turning wheel with its lit rim, and the button in its middle. */
export function Wheel({ wheel, size }: { wheel: DailyWheelState; size: number }) {
  const { t } = useTranslation();
  const { promo, warning } = useAppColors();
  const { face, pointer } = useTurn(wheel);
  const halo = `radial-gradient(circle closest-side, ${promo}, ${withAlpha(promo, 0)})`;
  const rim = `linear-gradient(135deg, ${promo}, ${warning}, ${promo}, ${warning}, ${promo})`;

  return (
    <View className="items-center justify-center" style={{ width: size, height: size }}>
      <View
        className="shrink-0 items-center justify-center"
        style={{ width: WHEEL_SIZE, height: WHEEL_SIZE, transform: [{ scale: size / WHEEL_SIZE }] }}
      >
        <View className="absolute -inset-md" style={{ opacity: motion.halo.opacity, ...gradient(halo) }} />
        <View className="absolute inset-0 overflow-hidden rounded-full shadow-lg" style={gradient(rim)} />
        <Lights />
        <View
          aria-hidden
          className="absolute inset-xl overflow-hidden rounded-full border-stripe border-app-warning bg-app-surface shadow-lg"
        >
          <Animated.View
            renderToHardwareTextureAndroid
            className="absolute inset-0 web:will-change-transform"
            style={face}
          >
            <WheelFace slices={wheel.slices} />
          </Animated.View>
        </View>
        <Animated.View style={[POINTER, pointer]}>
          <Triangle size={figure.md} color={warning} fill={promo} strokeWidth={iconStroke.bold} />
        </Animated.View>
        <Press
          role="button"
          aria-label={t('wheel:spin')}
          onPress={wheel.spin}
          className={`h-1/3 w-1/3 items-center justify-center overflow-hidden rounded-full border-stripe border-app-warning bg-app-promo shadow-lg ${FOCUS_RING}`}
        >
          <View className="absolute" style={{ inset: -stroke.stripe, ...gradient(HUB) }} />
          <Text size="display" maxFontSizeMultiplier={1} style={{ color: light.danger }}>
            {t('wheel:spin')}
          </Text>
        </Press>
      </View>
    </View>
  );
}

/** Every other light pulses. */
function Lights() {
  const opacity = useLoop(1, PULSE);
  const ring = (first: number) =>
    Array.from({ length: LIGHTS / 2 }, (_, at) => (
      <View
        key={at}
        className="absolute inset-sm items-center"
        style={{ transform: [{ rotate: `${((2 * at + first) * 360) / LIGHTS}deg` }] }}
      >
        <View className="h-dot-lg w-dot-lg rounded-full border border-app-promo bg-app-surface shadow-md" />
      </View>
    ));
  return (
    <View className="absolute inset-0">
      <LoopView style={[StyleSheet.absoluteFill, { opacity }]}>{ring(0)}</LoopView>
      {ring(1)}
    </View>
  );
}

/** One shared progress value drives the keyframes of wheel and pointer. When the wheel has stopped, the pointer snaps back. */
function useTurn({ phase, angle, overshoot, slices }: DailyWheelState) {
  const reduced = useReducedMotion();
  const progress = useSharedValue(phase === 'won' ? 1 : 0);
  const snap = useSharedValue(0);
  const path = columnsOf(spinPath(angle, overshoot));
  const flaps = columnsOf(spinFlaps(angle, overshoot, slices.length));

  useEffect(() => {
    if (phase !== 'spinning' && phase !== 'won') return progress.set(0);
    progress.set(reduced || phase === 'won' ? 1 : withTiming(1, { duration: spin.duration, easing: EASE.linear }));
    if (reduced || phase !== 'won') return;
    const swing = { duration: spin.snap / (SNAP_DEGS.length - 1), easing: EASE.enter };
    snap.set(withSequence(...SNAP_DEGS.slice(1).map((to) => withTiming(to, swing))));
  }, [phase, reduced, progress, snap]);

  const face = useAnimatedStyle(() => ({
    transform: [{ rotate: `${interpolate(progress.get(), path.offsets, path.angles)}deg` }],
  }));
  const pointer = useAnimatedStyle(() => ({
    transform: [{ rotate: `${-interpolate(progress.get(), flaps.offsets, flaps.angles) - snap.get()}deg` }],
  }));
  return { face, pointer };
}

const columnsOf = (keyframes: SpinKeyframe[]) => ({
  offsets: keyframes.map(({ offset }) => offset),
  angles: keyframes.map(({ angle }) => angle),
});
