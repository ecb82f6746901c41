import { useEffect, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Animated, { clamp, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { createStore } from '@/core/storage/createStore';
import { motion } from '@/design/tokens/motion';
import { layer, spacing } from '@/design/tokens/scales';
import { Assistant } from '@/features/assistant/parts/Assistant';
import { CartFab } from '@/features/cart/parts/CartFab';
import { Draggable } from '@/ui/effects/Draggable';
import { useToastFloor } from '@/ui/model/ToastHost';

/** Where the cart button was last dropped: `across` runs from 0 at the right edge to 1 at the left, `up` is in points. */
const dropped = createStore({ across: 0, up: 0 });

type Props = {
  /** Its distance from the bottom of the window. */
  bottom: number;
  /** Shows the cart button. */
  onCart?: () => void;
  onMeasure: (height: number) => void;
};

/** The shopping assistant and the floating cart button over the shop's pages. */
export function ShopDock({ bottom, onCart, onMeasure }: Props) {
  const [helper, setHelper] = useState(0);
  const [button, setButton] = useState({ width: 0, height: 0 });
  const allowance = onCart && button.height ? button.height + spacing.md : 0;
  useToastFloor(bottom + allowance + helper);
  useEffect(() => onMeasure(allowance + helper), [allowance, helper, onMeasure]);
  const { moved, ...drag } = useDrag(bottom, button);

  return (
    <>
      <View
        pointerEvents="box-none"
        className="absolute inset-x-lg z-dock items-end"
        style={{ bottom: bottom + allowance }}
        onLayout={({ nativeEvent: { layout } }) => setHelper((now) => layout.height || now)} // 0 while it is hidden
      >
        <Assistant />
      </View>
      {onCart && (
        <Animated.View style={[{ position: 'absolute', right: spacing.lg, bottom, zIndex: layer.dock }, moved]}>
          <Draggable {...drag}>
            <View collapsable={false} onLayout={({ nativeEvent: { layout } }) => setButton(layout)}>
              <CartFab onPress={onCart} />
            </View>
          </Draggable>
        </Animated.View>
      )}
    </>
  );
}

/** The button follows the finger inside the window, and snaps to the nearer side when it is released. */
function useDrag(bottom: number, button: { width: number; height: number }) {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const wide = Math.max(1, width - 2 * spacing.lg - button.width);
  const high = Math.max(0, height - bottom - top - spacing.lg - button.height);
  const across = useSharedValue(dropped.get().across);
  const up = useSharedValue(dropped.get().up);
  const taken = useSharedValue({ across: 0, up: 0 });
  const remember = dropped.set;

  const onTake = () => {
    'worklet';
    taken.set({ across: across.get(), up: Math.min(up.get(), high) });
  };
  const onDrag = (x: number, y: number) => {
    'worklet';
    across.set(clamp(taken.get().across - x / wide, 0, 1));
    up.set(clamp(taken.get().up - y, 0, high));
  };
  const onDrop = () => {
    'worklet';
    const side = across.get() > 0.5 ? 1 : 0;
    across.set(withSpring(side, motion.spring.snappy));
    scheduleOnRN(remember, { across: side, up: up.get() });
  };

  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: -across.get() * wide }, { translateY: -Math.min(up.get(), high) }],
  }));
  return { moved, onTake, onDrag, onDrop };
}
