import { useState } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';

import { ActionButton } from '@/design/ActionButton';
import { HStack } from '@/design/HStack';
import { POP, SLIDE } from '@/design/motion/entrances';
import { Press } from '@/design/Press';
import { Text } from '@/design/Text';
import { MERCH_CARD } from '@/design/tokens/boxes';
import { useDialogMotion, useNoticeMotion, useSheetMotion } from '@/design/useOverlayMotion';
import { VStack } from '@/design/VStack';

/** Things that come and go, give way and move. */
export function MotionSection() {
  const [shown, setShown] = useState(true);
  const motions = {
    dialog: useDialogMotion().content,
    sheet: useSheetMotion().content,
    notice: useNoticeMotion(),
    pop: { entering: POP },
  };
  return (
    <VStack className="gap-lg">
      <ActionButton size="sm" label={shown ? 'Ocultar' : 'Mostrar'} onPress={() => setShown(!shown)} />
      <HStack className="h-badge-hero flex-wrap gap-md">
        {shown &&
          Object.entries(motions).map(([name, motion]) => (
            <Animated.View key={name} {...motion}>
              <View className={`p-lg ${MERCH_CARD}`}>
                <Text size="caption">{name}</Text>
              </View>
            </Animated.View>
          ))}
      </HStack>
      <View className={`rounded-full bg-app-surface-variant ${shown ? 'items-start' : 'items-end'}`}>
        <Animated.View layout={SLIDE}>
          <View className="h-control-field w-column-md rounded-full bg-app-primary" />
        </Animated.View>
      </View>
      <HStack className="gap-md">
        <Press className={`p-lg ${MERCH_CARD}`}>
          <Text>Se hunde</Text>
        </Press>
        <Press lift raised="shadow-lg" className={`p-lg ${MERCH_CARD}`}>
          <Text>Se levanta</Text>
        </Press>
        <Press drifting={!shown} raised="shadow-lg" className={`p-lg ${MERCH_CARD}`}>
          <Text>Flota</Text>
        </Press>
      </HStack>
    </VStack>
  );
}
