/*
 * Puts a button for the full filter form beside a scrolling choice of quick chips. The chosen
 * filters belong to the parent: chips and form get the same `value` and `onChange`, so a change
 * made in one reaches the other through the parent. Only whether the form is open is kept here.
 */
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import { useState } from 'react';
import { View } from 'react-native';

import { useReadConfig } from '@/api/config/config';
import { useTranslation } from '@/core/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { HStack } from '@/design/HStack';
import { FilterChips } from '@/features/catalog/parts/FilterChips';
import { FilterForm, type ShelfFiltering } from '@/features/catalog/parts/FilterForm';
import { filterChips } from '@/features/catalog/rules/filterChips';
import { chosenCount, filtersTitle } from '@/features/catalog/rules/shelfFilters';
import { ChipRow } from '@/ui/choices/ChipRow';
import { OnceOpened } from '@/ui/dialogs/OnceOpened';

/**
 * `deal` is taken out of the props so that it goes to the chips alone; the rest is spread into
 * `FilterForm` whole.
 */
export function ShelfFilters({ deal, ...filters }: ShelfFiltering & { deal?: boolean }) {
  const { value, onChange } = filters;
  const { t } = useTranslation();
  const { data: config } = useReadConfig();
  const [open, setOpen] = useState(false);
  return (
    <HStack className="items-center gap-md">
      <IconButton
        icon={SlidersHorizontal}
        label={filtersTitle(t, value)}
        tone={chosenCount(value) ? 'primary' : 'default'}
        onPress={() => setOpen(true)}
      />
      <View className="min-w-0 flex-1">
        <ChipRow>
          <FilterChips chips={filterChips(t, value, { config }).quick} value={value} onChange={onChange} deal={deal} />
        </ChipRow>
      </View>
      <OnceOpened open={open}>
        <FilterForm {...filters} open={open} onClose={() => setOpen(false)} />
      </OnceOpened>
    </HStack>
  );
}
