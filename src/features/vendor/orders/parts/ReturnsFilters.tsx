import { ReturnStatus } from '@/api/types/returnStatus';
import { useTranslation } from '@/core/format/translation';
import { useListFilters } from '@/core/listFilters';
import { VStack } from '@/design/VStack';
import { ChipRow } from '@/ui/choices/ChipRow';
import { SearchField } from '@/ui/fields/SearchField';
import { SelectField } from '@/ui/fields/SelectField';

export type ReturnFilters = ReturnType<typeof useListFilters<ReturnStatus>>;

export function ReturnsFilters({ filters }: { filters: ReturnFilters }) {
  const { t } = useTranslation();
  const statuses = Object.values(ReturnStatus).map((value) => ({ value, label: t(`returns:status.${value}`) }));
  return (
    <VStack className="gap-sm">
      <SearchField value={filters.search} onChange={filters.searchFor} placeholder={t('returns:list.search')} />
      <ChipRow>
        <SelectField<ReturnStatus | ''>
          trigger="chip"
          label={t('status')}
          value={filters.status}
          options={[{ value: '', label: t('returns:list.allStatuses') }, ...statuses]}
          onChange={filters.filterBy}
        />
      </ChipRow>
    </VStack>
  );
}
