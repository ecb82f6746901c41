import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Package from 'lucide-react-native/icons/package';
import Search from 'lucide-react-native/icons/search';
import { useState } from 'react';

import type { SuborderRow } from '@/api/types/suborderRow';
import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { VStack } from '@/design/VStack';
import { useDesk } from '@/features/vendor/orders/model/useDesk';
import { DaySummary } from '@/features/vendor/orders/parts/DaySummary';
import { DeskFilters } from '@/features/vendor/orders/parts/DeskFilters';
import { SuborderCard } from '@/features/vendor/orders/parts/SuborderCard';
import { suborderGroups } from '@/features/vendor/orders/rules/desk';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Sheet } from '@/ui/dialogs/Sheet';
import { DateRangeBar } from '@/ui/lists/DateRangeBar';
import { DayHeading } from '@/ui/lists/DayHeading';
import { ListBody } from '@/ui/lists/ListBody';

/** A store's home: its orders and today's sales. */
export function VendorSubordersScreen({ onOpen, ...place }: ScreenPlace & { onOpen: (id: string) => void }) {
  const { t } = useTranslation();
  const desk = useDesk();
  const { list, days } = desk;
  const [searching, setSearching] = useState(false);
  const [dating, setDating] = useState(false);

  const toggleSearch = () => {
    if (searching) desk.searchFor('');
    setSearching(!searching);
  };

  return (
    <Screen
      {...place}
      title={t('vendor:title')}
      measure="reading"
      topOn={list.data?.page}
      headerRight={
        <HStack className="gap-sm">
          <IconButton
            icon={Search}
            label={t('search')}
            tone={searching ? 'primary' : 'default'}
            onPress={toggleSearch}
          />
          <IconButton
            icon={CalendarDays}
            label={t('dates.pick')}
            tone={days.dated ? 'primary' : 'default'}
            onPress={() => setDating(true)}
          />
        </HStack>
      }
      subHeader={<DeskFilters desk={desk} searching={searching} />}
    >
      <VStack className="gap-xl">
        <ListBody
          list={list}
          items={list.data?.items}
          keyOf={({ suborder_id }) => suborder_id}
          pages={list.data}
          setPage={desk.setPage}
          search={desk.search}
          filtered={desk.filtered}
          onClear={desk.clear}
          failed={t('vendor:failed')}
          unmatched={t('vendor:emptyFiltered')}
          empty={{ icon: Package, title: t('vendor:empty'), description: t('vendor:emptyHint') }}
        >
          {(rows) => <Groups rows={rows} total={list.data?.total ?? 0} onOpen={onOpen} />}
        </ListBody>
        <DaySummary />
      </VStack>
      <Sheet open={dating} onClose={() => setDating(false)} title={t('dates.pick')}>
        <DateRangeBar days={days} />
      </Sheet>
    </Screen>
  );
}

function Groups({
  rows,
  total,
  onOpen,
}: {
  rows: readonly SuborderRow[];
  total: number;
  onOpen: (id: string) => void;
}) {
  const { t } = useTranslation();
  return (
    <VStack className="gap-md">
      <HStack className="justify-between gap-md">
        <Caption>{t('vendor:found', { count: total })}</Caption>
        <Caption>{t('vendor:columnNet')}</Caption>
      </HStack>
      {suborderGroups(t, rows).map((group, index) => (
        <VStack key={index} className="gap-sm">
          <DayHeading label={group.label} caption={t('vendor:found', { count: group.rows.length })} />
          {group.rows.map((row) => (
            <SuborderCard key={row.suborder_id} row={row} onOpen={onOpen} />
          ))}
        </VStack>
      ))}
    </VStack>
  );
}
