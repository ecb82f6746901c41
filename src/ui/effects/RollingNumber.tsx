import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { BOX_ROLL, rollSide } from '@/design/motion/plans/roll';
import { useTrail } from '@/design/motion/useTrail';
import { useRowKey } from '@/design/rows/useRowKey';
import { Text } from '@/design/Text';
import { motion } from '@/design/tokens/motion';

type Value = number | string;

type Props = {
  value: Value;
  /** With "auto", growing numbers roll up and others down. Prices always roll "down". */
  way?: 'auto' | 'down';
  className?: string;
  /** Renders a value instead of the default text. */
  render?: (value: Value) => ReactNode;
};

/** Rolls from the old value to the new one, like two faces of a box. */
export function RollingNumber(props: Props) {
  return <Window key={useRowKey()} {...props} />;
}

function Window({ value, way = 'auto', className, render }: Props) {
  const { before } = useTrail(value);
  const reduced = useReducedMotion();
  const height = useSharedValue(0);
  const drawn = (one: Value) => {
    if (render) return render(one);
    return (
      <Text size="label" className={className}>
        {one}
      </Text>
    );
  };
  return (
    <View className="overflow-hidden" onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}>
      <Turn
        key={value}
        from={before === undefined || reduced ? null : drawn(before)}
        to={drawn(value)}
        side={rollSide(before, value, way)}
        height={height}
      />
    </View>
  );
}

type TurnProps = { from: ReactNode; to: ReactNode; side: 1 | -1; height: SharedValue<number> };

function Turn({ from, to, side, height }: TurnProps) {
  const [rolls, setRolls] = useState(from !== null);
  const roll = useSharedValue(rolls ? 0 : 1);

  useEffect(() => {
    if (!rolls) return;
    const done = (finished?: boolean) => {
      'worklet';
      if (finished) scheduleOnRN(setRolls, false);
    };
    roll.set(withTiming(1, { duration: motion.duration.slow, easing: EASE.enter }, done));
  }, [roll, rolls]);

  const coming = useAnimatedStyle(() => turned(1 - roll.get(), side, height.get()));
  const going = useAnimatedStyle(() => turned(roll.get(), -side, height.get()));
  return (
    <>
      <Animated.View style={coming}>{to}</Animated.View>
      {rolls && (
        <Animated.View aria-hidden style={[COVERING, going]}>
          {from}
        </Animated.View>
      )}
    </>
  );
}

const COVERING = { position: 'absolute', inset: 0 } as const;

/**
 * The style of a face that has turned by `away`, from 0 (in front) to 1 (hidden); it leaves downwards if `side` is 1.
 */
function turned(away: number, side: number, height: number) {
  'worklet';
  return {
    opacity: 1 - away,
    transform: [
      { perspective: BOX_ROLL.perspective },
      { translateY: side * height * away },
      { rotateX: `${-side * BOX_ROLL.tilt * away}deg` },
    ],
  };
}
