import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import { useState } from 'react';
import { View } from 'react-native';

import { useReadConfig } from '@/api/config/config';
import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { HStack } from '@/design/HStack';
import { FilterChips } from '@/features/catalogue/parts/FilterChips';
import type { ShelfFiltering } from '@/features/catalogue/parts/FilterForm';
import { filterChips } from '@/features/catalogue/rules/filterChips';
import { chosenCount, filtersTitle } from '@/features/catalogue/rules/shelfFilters';
import { ChipRow } from '@/ui/choices/ChipRow';
import { useLazyComponent } from '@/ui/model/useLazyComponent';

const fetchForm = async () => (await import('@/features/catalogue/parts/FilterForm')).FilterForm;

/** The button that opens all filters, and chips for the most used ones. */
export function ShelfFilters({ deal, ...filters }: ShelfFiltering & { deal?: boolean }) {
  const { value, onChange } = filters;
  const { t } = useTranslation();
  const { data: config } = useReadConfig();
  const [open, setOpen] = useState(false);
  const { Component: FilterForm, load } = useLazyComponent(fetchForm);
  const show = () => {
    setOpen(true);
    void load();
  };
  return (
    <HStack className="items-center gap-md">
      <IconButton
        icon={SlidersHorizontal}
        label={filtersTitle(t, value)}
        tone={chosenCount(value) ? 'primary' : 'default'}
        onPress={show}
      />
      <View className="min-w-0 flex-1">
        <ChipRow>
          <FilterChips chips={filterChips(t, value, { config }).quick} value={value} onChange={onChange} deal={deal} />
        </ChipRow>
      </View>
      {FilterForm && <FilterForm {...filters} open={open} onClose={() => setOpen(false)} />}
    </HStack>
  );
}
