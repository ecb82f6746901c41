/*
 * Adds movement to `Pressable`: it shrinks under the finger, or rises if `lift` is set, and can
 * stay raised while `drifting`. Shrinking runs on a shared value alone, while lifting goes through
 * React state, because it also changes the classes. `useOffset` turns that state into a vertical
 * offset and decides how long the `raised` classes stay.
 */
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Pressable, type PressableProps } from '@/design/buttons/Pressable';
import { usePressScale } from '@/design/buttons/usePressScale';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { motion } from '@/design/tokens/motion';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

const { shift, spring, duration } = motion;
const drift = { duration: duration.slow, easing: EASE.enter };

type Props = Omit<PressableProps, 'style'> & {
  style?: ComponentProps<typeof AnimatedPressable>['style'];
  /** Moves up under the finger instead of shrinking. */
  lift?: boolean;
  /** Stays raised above its neighbours. */
  drifting?: boolean;
  /** Classes that are added while it is raised, such as a shadow. */
  raised?: string;
};

export function Press({ lift, drifting = false, raised = '', className = '', style, ...rest }: Props) {
  const { scale, sink, rise: release } = usePressScale();
  const reduced = useReducedMotion();
  const [pressed, setPressed] = useState(false);
  const lifted = Boolean(lift && pressed);
  const { offset, glowing } = useOffset(lifted, drifting, reduced);

  // Offset and scale share one transform, since a second `transform` in the style list would
  // replace the first. For the same reason a `transform` in the caller's `style` has no effect.
  const moved = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }, { scale: scale.get() }] }));

  return (
    <AnimatedPressable
      {...rest}
      className={lifted || glowing ? `${className} ${raised}` : className}
      style={[style, moved]}
      onPressIn={(event: GestureResponderEvent) => {
        if (lift) setPressed(true);
        else sink();
        // `rest` is spread before these handlers, so the caller's own handler would be lost if it
        // weren't called here.
        rest.onPressIn?.(event);
      }}
      onPressOut={(event: GestureResponderEvent) => {
        release();
        setPressed(false);
        rest.onPressOut?.(event);
      }}
    />
  );
}

/**
 * The vertical offset, and whether a drifting button still has its `raised` classes: it keeps them until it has landed.
 */
function useOffset(lifted: boolean, drifting: boolean, reduced: boolean) {
  const offset = useSharedValue(0);
  const [glow, setGlow] = useState(drifting);
  // Drifting wins over lifted, so pressing a drifting button doesn't change its height.
  const place = drifting ? 'drifting' : lifted ? 'lifted' : 'rest';
  // Where the button was before, which decides how it returns to rest. A ref is enough, as nothing
  // is drawn from it.
  const last = useRef<typeof place>('rest');
  // Turns the classes on as soon as drifting starts. When it ends they stay until `landed`, except
  // with reduced motion, where no animation would ever call that. The comparison keeps this from
  // rendering in a loop.
  if (glow !== drifting && (drifting || reduced)) setGlow(drifting);

  useEffect(() => {
    const before = last.current;
    last.current = place;
    // An interrupted animation isn't `finished`, so a press during the descent keeps the classes.
    // The spring back from that lift also ends in `landed`, which then removes them. It runs on
    // the UI thread, so the state has to be set through `scheduleOnRN`.
    const landed = (finished?: boolean) => {
      'worklet';
      if (finished) scheduleOnRN(setGlow, false);
    };
    // Negative offsets move up. A button that mounts at rest matches no branch, so it doesn't
    // animate.
    if (reduced) offset.set(0);
    else if (place === 'drifting') offset.set(withTiming(-shift.rise, drift));
    else if (place === 'lifted') offset.set(withSpring(-shift.lift, spring.snappy));
    else if (before === 'drifting') offset.set(withTiming(0, drift, landed));
    else if (before === 'lifted') offset.set(withSpring(0, spring.snappy, landed));
  }, [offset, place, reduced]);

  return { offset, glowing: glow && !reduced };
}
