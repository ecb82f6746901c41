import CalendarDays from 'lucide-react-native/icons/calendar-days';

import { useTranslation } from '@/core/format/translation';
import { rangeLabel } from '@/core/listFilters';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { VStack } from '@/design/VStack';
import { LaneTabs } from '@/features/delivery/parts/LaneTabs';
import type { Desk } from '@/features/vendor/orders/model/useDesk';
import { STAGE_ICONS } from '@/features/vendor/orders/parts/stageIcons';
import { type StageChoice, stageLabel, VENDOR_STAGES } from '@/features/vendor/orders/rules/desk';
import { Chip } from '@/ui/choices/Chip';
import { ChipRow } from '@/ui/choices/ChipRow';
import { SearchField } from '@/ui/fields/SearchField';
import { SelectField } from '@/ui/fields/SelectField';
import { STAGE_TONES } from '@/ui/model/badges';

/** Outside the list, which a loader replaces: the search field has to keep its focus while people type. */
export function DeskFilters({ desk, searching }: { desk: Desk; searching: boolean }) {
  const { t } = useTranslation();
  const dates = rangeLabel(t, desk.days.range);

  const stageOption = (stage: StageChoice) => {
    const count = desk.stageCounts?.[stage || 'total'];
    return {
      value: stage,
      label: stageLabel(t, stage),
      count,
      caption: count === undefined ? undefined : t('vendor:found', { count }),
      leading: <ToneIcon soft size="sm" icon={STAGE_ICONS[stage || 'all']} tone={STAGE_TONES[stage || 'all']} />,
    };
  };

  return (
    <VStack className="gap-sm">
      {searching && (
        <SearchField autoFocus value={desk.search} onChange={desk.searchFor} placeholder={t('vendor:search')} />
      )}
      <LaneTabs lanes={desk.tabs} active={desk.lane} onSelect={desk.chooseLane} />
      <ChipRow>
        <SelectField
          trigger="chip"
          label={t('status')}
          value={desk.stage}
          options={(['', ...VENDOR_STAGES] as const).map(stageOption)}
          onChange={desk.filterBy}
        />
        {dates && <Chip icon={CalendarDays} label={dates} onRemove={desk.days.clear} />}
      </ChipRow>
    </VStack>
  );
}
