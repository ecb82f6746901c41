import { View } from 'react-native';

import { classes } from '@/design/classes';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { CARD, FLOATING, MERCH_CARD } from '@/design/tokens/boxes';
import { INK, ON_SOLID, SOFT, SOLID, type Tone } from '@/design/tokens/tones';
import { useAppColors } from '@/design/useAppColors';
import { VStack } from '@/design/VStack';

export function ColorsSection() {
  return (
    <VStack className="gap-lg">
      <HStack className="flex-wrap gap-sm">
        {Object.entries(useAppColors()).map(([role, color]) => (
          <VStack key={role} className="w-column-xs gap-xs">
            <View className="h-control-field rounded-sm border border-app-border" style={{ backgroundColor: color }} />
            <Text size="tab" numberOfLines={1}>
              {role}
            </Text>
          </VStack>
        ))}
      </HStack>
      <HStack className="flex-wrap gap-sm">
        {(Object.keys(SOFT) as Tone[]).map((tone) => (
          <VStack key={tone} className="gap-xs">
            <Text size="label" className={classes('rounded-sm px-md py-xs', SOLID[tone], ON_SOLID)}>
              {tone}
            </Text>
            <Text size="label" className={classes('rounded-sm px-md py-xs', SOFT[tone], INK[tone])}>
              {tone}
            </Text>
          </VStack>
        ))}
      </HStack>
      <HStack className="flex-wrap gap-lg">
        {Object.entries({ CARD, MERCH_CARD, FLOATING }).map(([name, look]) => (
          <View key={name} className={`p-lg ${look}`}>
            <Text size="caption">{name}</Text>
          </View>
        ))}
      </HStack>
    </VStack>
  );
}
