import CalendarRange from 'lucide-react-native/icons/calendar-range';
import { View } from 'react-native';

import type { PendingSlice } from '@/api/types/pendingSlice';
import { useTranslation } from '@/core/translation';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import type { PeriodClosing } from '@/features/admin/money/model/usePeriodClosing';
import { entering } from '@/features/admin/money/rules/periodClosing';
import { Card } from '@/ui/blocks/Card';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { DateField } from '@/ui/fields/DateField';
import { FieldError } from '@/ui/fields/FieldError';
import { LabelledField } from '@/ui/fields/LabelledField';

const ENDS = ['from', 'to'] as const;

/** The days to close, and how many of the waiting orders they would take. */
export function PeriodPanel({ closing, lines }: { closing: PeriodClosing; lines: PendingSlice[] }) {
  const { t } = useTranslation();
  const { period, window, pick } = closing;
  return (
    <Card className="gap-md">
      <PanelHeading icon={CalendarRange}>{t('settlements:admin.close.title')}</PanelHeading>
      <HStack className="gap-sm">
        {ENDS.map((end) => (
          <View key={end} className="min-w-0 flex-1">
            <LabelledField label={t(`settlements:admin.close.${end}`)} invalid={!window}>
              <DateField value={period[end]} onChange={(day) => pick({ [end]: day })} />
            </LabelledField>
          </View>
        ))}
      </HStack>
      {window ? (
        <Caption>{t('settlements:admin.close.entering', { count: entering(lines, window).length })}</Caption>
      ) : (
        <FieldError text={t('settlements:admin.close.backwards')} />
      )}
    </Card>
  );
}
