import CalendarClock from 'lucide-react-native/icons/calendar-clock';

import { useReadAdminDay } from '@/api/admin-orders/admin-orders';
import { formatMoney } from '@/core/format/money';
import { formatNumber } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Tiles } from '@/features/admin/boards/parts/Tiles';
import { windowSpan } from '@/features/delivery/rules/deliveryTimes';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Section } from '@/ui/blocks/Section';
import { EmptyState } from '@/ui/lists/EmptyState';
import { RecordBody } from '@/ui/lists/RecordBody';

/** Today's orders by delivery window, and the cash that couriers carry. */
export function AdminTodayScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const read = useReadAdminDay();
  return (
    <Screen {...place} title={t('admin:today.title')} subtitle={t('admin:today.hint')} measure="reading">
      <RecordBody read={read} icon={CalendarClock} failed={t('admin:today.failed')}>
        {(day) => (
          <>
            <Tiles
              tiles={[
                { label: t('admin:today.total'), value: formatNumber(day.total) },
                { label: t('admin:today.immediate'), value: formatNumber(day.immediate) },
                { label: t('admin:today.pending'), value: formatNumber(day.pending_suborders) },
                { label: t('admin:today.cash'), value: formatMoney(day.cash_on_the_street, day.currency) },
              ]}
            />
            <Section title={t('admin:today.byWindow')}>
              {day.windows.length ? (
                <RowGroup>
                  {day.windows.map(({ window, count }) => (
                    <ListRow key={window} title={windowSpan(t, window)} amount={formatNumber(count)} />
                  ))}
                </RowGroup>
              ) : (
                <EmptyState size="inline" icon={CalendarClock} title={t('admin:today.noWindows')} />
              )}
            </Section>
          </>
        )}
      </RecordBody>
    </Screen>
  );
}
