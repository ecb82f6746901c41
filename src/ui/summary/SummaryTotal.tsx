import Wallet from 'lucide-react-native/icons/wallet';
import { View } from 'react-native';

import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { BADGE_SQUARE, FIGURE_SQUARE } from '@/design/tokens/boxes';
import { BRAND_GRADIENT } from '@/design/tokens/brand';
import { glyph } from '@/design/tokens/scales';
import { Gleam } from '@/ui/effects/Gleam';
import { RollingNumber } from '@/ui/effects/RollingNumber';
import { Wash } from '@/ui/effects/Wash';

const INK = 'text-app-text-inverse';

/** The total of an order on a gradient. It rolls when it changes. */
export function SummaryTotal({ label, value }: { label: string; value: string }) {
  const { textInverse } = useAppColors();
  const [deep, light] = BRAND_GRADIENT[useThemeMode().mode];
  return (
    <Wash pair={{ deep, light }} className="mt-sm rounded-lg p-lg shadow-sm">
      <View className={`absolute -top-xl -right-lg rounded-full bg-app-text-inverse/10 ${FIGURE_SQUARE.xl}`} />
      <Gleam />
      <HStack className="flex-wrap items-center justify-between gap-sm">
        <HStack className="shrink items-center gap-sm">
          <View className={`items-center justify-center rounded-full bg-app-text-inverse/15 ${BADGE_SQUARE.md}`}>
            <Wallet size={glyph.sm} color={textInverse} />
          </View>
          <Text size="title" className={`shrink ${INK}`}>
            {label}
          </Text>
        </HStack>
        <RollingNumber
          value={value}
          way="down"
          render={(amount) => (
            <Text size="display" className={`tabular-nums ${INK}`}>
              {amount}
            </Text>
          )}
        />
      </HStack>
    </Wash>
  );
}
