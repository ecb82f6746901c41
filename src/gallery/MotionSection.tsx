/*
 * Shows motion for overlays, for a change of place and for presses. A single button flips one
 * flag, and the samples react to it by mounting, moving or drifting. The overlay motions come from
 * the design hooks, so a change made there is visible here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';

import { ActionButton } from '@/design/buttons/ActionButton';
import { Press } from '@/design/buttons/Press';
import { POP, SLIDE } from '@/design/motion/plans/entrances';
import { useDialogMotion, useNoticeMotion, useSheetMotion } from '@/design/motion/useOverlayMotion';
import { Text } from '@/design/Text';
import { MERCH_CARD } from '@/design/tokens/boxes';
import { VStack } from '@/design/VStack';
import { Samples } from '@/gallery/Samples';

const BOX = `h-control-touch w-column-xs items-center justify-center ${MERCH_CARD}`;

/** The animations of the app. */
export function MotionSection() {
  // One flag drives three samples: the boxes are mounted while it is true, the bar changes sides
  // with it, and the last `Press` drifts while it is false.
  const [shown, setShown] = useState(true);
  // The hooks run on each render, outside the `shown &&` branch, because React needs the same hook
  // calls in the same order. Each value is spread as props onto an `Animated.View`, so POP is
  // wrapped under `entering`; with no `exiting` beside it, that box leaves without an animation of
  // its own.
  const motions = {
    Diálogo: useDialogMotion().content,
    Hoja: useSheetMotion().content,
    Aviso: useNoticeMotion(),
    Brote: { entering: POP },
  };
  // The first card has a minimum height so that it does not collapse when its boxes unmount. The
  // bar moves because its parent swaps `justify-start` for `justify-end`, and `layout` turns that
  // jump into a slide.
  return (
    <VStack className="gap-xl">
      <ActionButton label={shown ? 'Ocultar' : 'Mostrar'} onPress={() => setShown(!shown)} className="self-start" />
      <Samples title="Entradas y salidas" className="min-h-figure-xl">
        {shown &&
          Object.entries(motions).map(([name, motion]) => (
            <Animated.View key={name} {...motion}>
              <View className={BOX}>
                <Text size="label">{name}</Text>
              </View>
            </Animated.View>
          ))}
      </Samples>
      <Samples title="Cambio de lugar" className={shown ? 'justify-start' : 'justify-end'}>
        <Animated.View layout={SLIDE}>
          <View className="h-control-field w-column-md rounded-full bg-app-primary" />
        </Animated.View>
      </Samples>
      <Samples title="Bajo el dedo">
        <Press className={BOX}>
          <Text size="label">Se hunde</Text>
        </Press>
        <Press lift raised="shadow-lg" className={BOX}>
          <Text size="label">Se levanta</Text>
        </Press>
        <Press drifting={!shown} raised="shadow-lg" className={BOX}>
          <Text size="label">Flota</Text>
        </Press>
      </Samples>
    </VStack>
  );
}
