import type { ReactNode } from 'react';
import { View } from 'react-native';
import Animated, { clamp, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { DRIVE_AWAY, DRIVE_HOME } from '@/design/motion/useDrive';
import { BUY_DONE } from '@/design/tokens/paints';

const FROM_THE_LEFT = {
  position: 'absolute',
  top: 0,
  bottom: 0,
  left: 0,
  overflow: 'hidden',
  pointerEvents: 'none',
} as const;

type Drive = {
  shift: SharedValue<number>;
  phase: SharedValue<number>;
  /** The button's width. */
  span: number;
};

/**
 * Hides the label behind the icon as it drives out, and fades it in as the icon comes back. `start` is the icon's place
 * at rest.
 */
export function Trail({ shift, phase, span, ...way }: Drive & { start: number; behind: number; color: string }) {
  const { start, behind, color } = way;
  const wiped = useAnimatedStyle(() => {
    if (phase.get() === DRIVE_AWAY) return { width: clamp(start + shift.get(), 0, span), opacity: 1 };
    if (phase.get() === DRIVE_HOME) return { width: span, opacity: clamp(-shift.get() / behind, 0, 1) };
    return { width: 0, opacity: 0 };
  });
  return <Animated.View style={[FROM_THE_LEFT, { backgroundColor: color }, wiped]} />;
}

/** Reveals the done label from the left as the icon drives across. */
export function Reveal({ shift, phase, span, ahead, children }: Drive & { ahead: number; children: ReactNode }) {
  const uncovered = useAnimatedStyle(() => ({
    width: phase.get() === DRIVE_AWAY ? clamp((shift.get() / ahead) * span, 0, span) : 0,
  }));
  return (
    <Animated.View aria-hidden style={[FROM_THE_LEFT, uncovered]}>
      <View className={`h-full flex-row items-center justify-center gap-sm ${BUY_DONE}`} style={{ width: span }}>
        {children}
      </View>
    </Animated.View>
  );
}
