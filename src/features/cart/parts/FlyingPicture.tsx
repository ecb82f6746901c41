import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import Animated, { cancelAnimation, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { EASE } from '@/design/motion/ease';
import { type FlightPlan, flightPose, flightShift } from '@/design/motion/plans/flight';
import { FLOATING } from '@/design/tokens/boxes';
import { Picture } from '@/ui/pictures/Picture';

export type Box = Parameters<typeof flightShift>[0];

type Props = { uri: string; from: Box; to: Box; plan: FlightPlan; onLanded: () => void };

/** Flies as soon as it is mounted. If it is unmounted before it lands, `onLanded` isn't called. */
export function FlyingPicture({ uri, from, to, plan, onLanded }: Props) {
  const progress = useSharedValue(0);
  const { dx, dy } = flightShift(from, to);
  const landed = useEffectEvent(onLanded);

  useEffect(() => {
    const land = () => landed();
    progress.set(
      withTiming(1, { duration: plan.duration, easing: EASE.linear }, (finished) => {
        'worklet';
        if (finished) scheduleOnRN(land);
      }),
    );
    return () => cancelAnimation(progress);
  }, [progress, plan]);

  const flying = useAnimatedStyle(() => {
    const { x, y, scale, tilt, opacity } = flightPose(progress.get(), dx, dy, plan);
    return { opacity, transform: [{ translateX: x }, { translateY: y }, { scale }, { rotate: `${tilt}deg` }] };
  });

  return (
    <Animated.View
      className="pointer-events-none absolute"
      style={[{ left: from.x, top: from.y, width: from.width, height: from.height }, flying]}
    >
      <View className={`flex-1 ${FLOATING}`}>
        <View className="flex-1 overflow-hidden rounded-xl border-stripe border-app-surface">
          <Picture uri={uri} />
        </View>
      </View>
    </Animated.View>
  );
}
