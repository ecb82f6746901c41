import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

import { HStack } from '@/design/HStack';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { motion } from '@/design/tokens/motion';
import { glyph } from '@/design/tokens/scales';
import { useFreshStamps } from '@/features/rewards/model/stampBooks';
import { StampSpot } from '@/features/rewards/parts/StampSpot';
import { STAMP_PRESS } from '@/features/rewards/rules/stamps';
import { useLaunched } from '@/shell/launch/launch';

const { duration, spring, stagger } = motion;

type Props = {
  challengeId: string;
  /** Null while it is loading. */
  reached: number | null;
  goal: number;
};

/** A card's stamps. Those that are new since it was last shown are stamped one by one. */
export function StampCard({ challengeId, goal, ...card }: Props) {
  const reached = useLaunched() ? card.reached : null; // the launch intro would cover the animation
  const fresh = useFreshStamps(challengeId, reached);
  const reduced = useReducedMotion();
  return (
    <HStack aria-hidden className="gap-xs">
      {Array.from({ length: goal }, (_, at) => {
        const stamped = at < (reached ?? 0);
        const landing = stamped && fresh !== null && at >= fresh && !reduced;
        return (
          <View key={at} className="max-w-figure-md flex-1">
            <StampSpot stamped={stamped && !landing} mark={glyph.md} />
            {landing && (
              <PressedIn order={at - fresh}>
                <StampSpot stamped mark={glyph.md} />
              </PressedIn>
            )}
          </View>
        );
      })}
    </HStack>
  );
}

function PressedIn({ order, children }: { order: number; children: ReactNode }) {
  const scale = useSharedValue(STAMP_PRESS.from);
  const landed = useSharedValue(0);

  useEffect(() => {
    const wait = duration.slow + 3 * order * stagger;
    const fall = { duration: duration.slow, easing: EASE.enter };
    scale.set(withDelay(wait, withSequence(withTiming(STAMP_PRESS.squash, fall), withSpring(1, spring.bouncy))));
    landed.set(withDelay(wait, withTiming(1, fall)));
  }, [order, scale, landed]);

  const pressed = useAnimatedStyle(() => ({
    opacity: landed.get(),
    transform: [{ scale: scale.get() }, { rotate: `${(1 - landed.get()) * STAMP_PRESS.tilt}deg` }],
  }));
  return <Animated.View style={[StyleSheet.absoluteFill, pressed]}>{children}</Animated.View>;
}
