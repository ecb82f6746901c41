import { View } from 'react-native';

import { formatNumber } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { Pressable } from '@/design/buttons/Pressable';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { BADGE_SQUARE, CONTROL_SQUARE } from '@/design/tokens/boxes';
import { STORE_COLOR_COUNT, STORE_COLORS } from '@/design/tokens/brand';
import { FOCUS_RING } from '@/design/tokens/paints';
import { toggleColor } from '@/features/vendor/store/rules/colors';

const DISC = 'items-center justify-center rounded-full';

/** Each selected colour shows its position; the first is the main colour. */
export function StoreColorPicker({ value, onChange }: { value: string[]; onChange: (colors: string[]) => void }) {
  const { t } = useTranslation();
  return (
    <HStack className="flex-wrap">
      {STORE_COLORS.map((color) => {
        const place = value.indexOf(color) + 1;
        const ring = place ? 'border-app-text' : 'border-transparent';
        return (
          <Pressable
            key={color}
            role="checkbox"
            aria-checked={place > 0}
            aria-label={t('vendor:colors.pick', { color })}
            onPress={() => onChange(toggleColor(value, color, STORE_COLOR_COUNT))}
            className={`border-line ${ring} ${DISC} ${CONTROL_SQUARE.field} ${FOCUS_RING}`}
          >
            <View className={`${DISC} ${BADGE_SQUARE.md}`} style={{ backgroundColor: color }}>
              {place > 0 && (
                <Text size="itemStrong" className="text-app-text-inverse">
                  {formatNumber(place)}
                </Text>
              )}
            </View>
          </Pressable>
        );
      })}
    </HStack>
  );
}
