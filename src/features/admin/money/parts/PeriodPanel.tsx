import CalendarRange from 'lucide-react-native/icons/calendar-range';
import { View } from 'react-native';

import type { PendingSettlement } from '@/api/types/pendingSettlement';
import { formatDeduction, formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { VStack } from '@/design/VStack';
import type { PeriodClosing } from '@/features/admin/money/model/usePeriodClosing';
import { periodSums } from '@/features/admin/money/rules/periodClosing';
import { Card } from '@/ui/blocks/Card';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { DateField } from '@/ui/fields/DateField';
import { FieldError } from '@/ui/fields/FieldError';
import { LabelledField } from '@/ui/fields/LabelledField';
import { SummaryLine } from '@/ui/summary/SummaryLine';

const ENDS = ['from', 'to'] as const;

/** The period to close, how many orders it includes, and their total. */
export function PeriodPanel({ closing, waiting }: { closing: PeriodClosing; waiting: PendingSettlement }) {
  const { t } = useTranslation();
  const { period, window, pick } = closing;
  const { count, deductions, net } = periodSums(waiting, window);
  const { refunds, currency } = waiting;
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
        <Caption>{t('settlements:admin.close.entering', { count })}</Caption>
      ) : (
        <FieldError text={t('settlements:admin.close.backwards')} />
      )}
      {count > 0 && (
        <VStack>
          {refunds.length > 0 && (
            <SummaryLine
              tone="danger"
              label={t('settlements:detail.deductions')}
              value={formatDeduction(deductions, currency)}
            />
          )}
          <SummaryLine total label={t('settlements:detail.net')} value={formatMoney(net, currency)} />
        </VStack>
      )}
    </Card>
  );
}
