import { type LayoutChangeEvent, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { clamp, useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { motion } from '@/design/tokens/motion';
import { bound, LEAST_ZOOM, MOST_ZOOM, nextZoom, turnOfDrag } from '@/ui/pictures/photoZoom';
import { Picture } from '@/ui/pictures/Picture';

const SETTLE = { duration: motion.duration.base };
/** The frame takes all gestures: a browser would drag the image itself. */
const UNTOUCHED = { flex: 1, pointerEvents: 'none' } as const;

type Turning = { turns: boolean; onTurn: (step: number) => void };
type Props = Turning & { uri: string; label: string; headers?: Record<string, string> };

/**
 * A picture that fills its parent. Taps and pinches zoom. A drag pans a zoomed picture, and otherwise shows the next
 * one.
 */
export function ZoomPicture({ uri, label, headers, ...turning }: Props) {
  const { gesture, zoomed, onLayout } = useZoom(turning);
  return (
    <GestureDetector gesture={gesture}>
      <View collapsable={false} onLayout={onLayout} className="flex-1 overflow-hidden">
        <Animated.View style={[UNTOUCHED, zoomed]}>
          <Picture uri={uri} headers={headers} label={label} fit="contain" />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

function useZoom({ turns, onTurn }: Turning) {
  const frame = useSharedValue({ width: 0, height: 0 });
  const scale = useSharedValue(LEAST_ZOOM);
  const settled = useSharedValue(LEAST_ZOOM);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const from = useSharedValue({ x: 0, y: 0 });

  const moveTo = (left: number, top: number) => {
    'worklet';
    x.set(bound(left, scale.get(), frame.get().width));
    y.set(bound(top, scale.get(), frame.get().height));
  };

  const tap = Gesture.Tap().onEnd((spot, tapped) => {
    if (!tapped) return;
    const { width, height } = frame.get();
    const next = nextZoom(settled.get());
    settled.set(next);
    scale.set(withTiming(next, SETTLE));
    x.set(withTiming(bound((width / 2 - spot.x) * (next - 1), next, width), SETTLE));
    y.set(withTiming(bound((height / 2 - spot.y) * (next - 1), next, height), SETTLE));
  });

  const pinch = Gesture.Pinch()
    .onUpdate((fingers) => {
      scale.set(clamp(fingers.scale * settled.get(), LEAST_ZOOM, MOST_ZOOM));
      moveTo(x.get(), y.get());
    })
    .onEnd(() => {
      settled.set(scale.get());
    });

  const pan = Gesture.Pan()
    .onStart(() => {
      from.set({ x: x.get(), y: y.get() });
    })
    .onUpdate(({ translationX, translationY }) => {
      if (scale.get() > LEAST_ZOOM) moveTo(from.get().x + translationX, from.get().y + translationY);
      else if (turns) x.set(translationX);
    })
    .onEnd(({ translationX, velocityX }) => {
      if (scale.get() > LEAST_ZOOM || !turns) return;
      x.set(withSpring(0, motion.spring.firm));
      const step = turnOfDrag(translationX, velocityX, frame.get().width);
      if (step) scheduleOnRN(onTurn, step);
    });

  const zoomed = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    frame.set({ width: layout.width, height: layout.height });
  return { gesture: Gesture.Race(tap, Gesture.Simultaneous(pinch, pan)), zoomed, onLayout };
}
