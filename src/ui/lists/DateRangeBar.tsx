import History from 'lucide-react-native/icons/history';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import type { useDayRange } from '@/core/listFilters';
import { ActionButton } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import { VStack } from '@/design/VStack';
import { DateField } from '@/ui/fields/DateField';
import { FieldError } from '@/ui/fields/FieldError';
import { LabelledField } from '@/ui/fields/LabelledField';

type Props = {
  days: Pick<ReturnType<typeof useDayRange>, 'range' | 'holds' | 'moved' | 'pick' | 'clear'>;
  /** The label of the reset button, if that doesn't lead back to all days. */
  restLabel?: string;
};

/** Filters a list by a range of days. */
export function DateRangeBar({ days, restLabel }: Props) {
  const { t } = useTranslation();
  const { range, holds, moved, pick, clear } = days;
  return (
    <VStack className="w-full max-w-measure-form gap-sm">
      <HStack className="gap-md">
        {(['from', 'to'] as const).map((end) => (
          <View key={end} className="min-w-0 flex-1">
            <LabelledField label={t(`dates.${end}`)} invalid={!holds}>
              <DateField value={range[end]} onChange={(day) => pick({ ...range, [end]: day })} />
            </LabelledField>
          </View>
        ))}
      </HStack>
      {!holds && <FieldError text={t('dates.backwards')} />}
      {moved && (
        <ActionButton
          size="sm"
          tone="secondary"
          icon={restLabel ? History : undefined}
          label={restLabel ?? t('dates.clear')}
          onPress={clear}
          className="self-start"
        />
      )}
    </VStack>
  );
}
