import Calendar from 'lucide-react-native/icons/calendar';
import X from 'lucide-react-native/icons/x';
import { useId } from 'react';
import { View } from 'react-native';

import { formatDate } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { rangeHolds } from '@/core/listFilters';
import { IconButton } from '@/design/buttons/IconButton';
import { Pressable } from '@/design/buttons/Pressable';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { useDayPicker } from '@/ui/fields/useDayPicker';
import { useFieldBox } from '@/ui/fields/useFieldBox';

type Props = {
  /** For screen readers, if there is no `LabelledField` around it. */
  label?: string;
  /** A day such as "2024-03-01", or an empty string. */
  value: string;
  onChange: (day: string) => void;
  invalid?: boolean;
  clearable?: boolean;
};

export function DateField({ label, value, onChange, invalid = false, clearable }: Props) {
  const { t } = useTranslation();
  const { textMuted } = useAppColors();
  const shownId = useId(); // browsers have no `accessibilityValue` for buttons: this links the visible text
  const { box, name, accessibility } = useFieldBox(invalid, false, shownId);
  const day = rangeHolds({ from: value, to: '' }) ? value : '';
  const { pick, picker } = useDayPicker(day, (picked) => {
    if (picked || clearable) onChange(picked); // a browser's date picker can also clear the day
  });
  const shown = day && formatDate(day);

  return (
    <HStack className="items-center gap-sm">
      <View className="min-w-0 flex-1">
        {picker}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={label ?? name}
          accessibilityValue={{ text: shown || undefined }}
          {...accessibility}
          onPress={pick}
          className={box}
        >
          <Calendar size={glyph.md} color={textMuted} />
          <Text id={shownId} size="item" numberOfLines={1} className="min-w-0 flex-1">
            {shown}
          </Text>
        </Pressable>
      </View>
      {clearable && value !== '' && (
        <IconButton icon={X} tone="quiet" label={t('remove')} onPress={() => onChange('')} />
      )}
    </HStack>
  );
}
