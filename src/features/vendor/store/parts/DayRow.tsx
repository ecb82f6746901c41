import Plus from 'lucide-react-native/icons/plus';
import X from 'lucide-react-native/icons/x';
import { View } from 'react-native';

import { formatWeekday } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { IconButton } from '@/design/buttons/IconButton';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import {
  type DayDraft,
  dayHolds,
  takesAnotherSpan,
  withAnotherSpan,
  withoutSpan,
  withSpanEdited,
} from '@/features/vendor/store/rules/weeklyHours';
import { ToggleRow } from '@/ui/choices/ToggleRow';
import { TextField } from '@/ui/fields/TextField';

type Props = {
  /** Monday is 0. */
  day: number;
  row: DayDraft;
  /** Whether the user has pressed save: errors show from then on. */
  tried: boolean;
  onTouch: (row: DayDraft) => void;
  /** `RowGroup` sets it. */
  last?: boolean;
};

export function DayRow({ day, row, tried, onTouch, last }: Props) {
  const { t } = useTranslation();
  const name = formatWeekday(day);
  const invalid = tried && !dayHolds(row);

  const clock = (index: number, end: 'opens' | 'closes', value: string) => (
    <View className="min-w-0 flex-1">
      <TextField
        kind="clock"
        label={t(end === 'opens' ? 'vendor:hours.from' : 'vendor:hours.to')}
        value={value}
        invalid={invalid}
        onChange={(typed) => onTouch(withSpanEdited(row, index, { [end]: typed }))}
      />
    </View>
  );

  return (
    <VStack role="group" aria-label={name} className={`px-lg py-xs ${last ? '' : 'border-b border-app-border'}`}>
      <ToggleRow
        label={name}
        hint={row.open ? undefined : t('vendor:hours.closed')}
        value={row.open}
        onChange={(open) => onTouch({ ...row, open })}
      />
      {row.open && (
        <VStack className="gap-sm pb-md">
          {row.spans.map(({ opens, closes }, index) => (
            <HStack key={index} className="items-center gap-sm">
              {clock(index, 'opens', opens)}
              <Text aria-hidden size="label" className="text-app-text-muted">
                {t('vendor:hours.to')}
              </Text>
              {clock(index, 'closes', closes)}
              {row.spans.length > 1 && (
                <IconButton
                  tone="quiet"
                  icon={X}
                  label={t('vendor:hours.removeSpan')}
                  onPress={() => onTouch(withoutSpan(row, index))}
                />
              )}
            </HStack>
          ))}
          {takesAnotherSpan(row) && (
            <ActionButton
              size="sm"
              tone="secondary"
              className="self-start"
              icon={Plus}
              label={t('vendor:hours.addSpan')}
              onPress={() => onTouch(withAnotherSpan(row))}
            />
          )}
        </VStack>
      )}
    </VStack>
  );
}
