import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { useListColors, useListStores } from '@/api/catalogue/catalogue';
import { useReadConfig } from '@/api/config/config';
import { useSingleStore } from '@/api/useSingleStore';
import { useTranslation } from '@/core/format/translation';
import { Pressable } from '@/design/buttons/Pressable';
import { CountBubble } from '@/design/feedback/CountBubble';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { FilterChips } from '@/features/catalogue/parts/FilterChips';
import { filterChips } from '@/features/catalogue/rules/filterChips';
import {
  chosenIn,
  drawerName,
  filtersTitle,
  type ShelfDrawer,
  shelfDrawers,
  type ShelfFilterValue,
} from '@/features/catalogue/rules/shelfFilters';
import { FormModal } from '@/ui/dialogs/FormModal';

export type ShelfFiltering = {
  value: ShelfFilterValue;
  onChange: (value: ShelfFilterValue) => void;
  /** The number of products that match the filters. */
  total: number;
  /** Only colours of this category can be chosen. */
  category?: string;
  /** On a store's page: hides the filter by store. */
  inStore?: boolean;
};

type Props = ShelfFiltering & { open: boolean; onClose: () => void };

/** The dialog with all filters, in groups. */
export function FilterForm({ value, onChange, total, category, inStore = false, open, onClose }: Props) {
  const { t } = useTranslation();
  const { data: config } = useReadConfig();
  const { data: colors } = useListColors({ category });
  const { data: stores } = useListStores();
  const singleStore = useSingleStore();
  const [openDrawer, setOpenDrawer] = useState<ShelfDrawer>('suggested');
  const counts = chosenIn(value);

  return (
    <FormModal
      size="lg"
      isOpen={open}
      onClose={onClose}
      title={filtersTitle(t, value)}
      secondary={{ label: t('clearFilters'), onPress: () => onChange({}) }}
      primary={{ label: t('home:filters.show', { count: total }), onPress: onClose }}
    >
      <HStack className="gap-md">
        <VStack role="tablist" className="w-column-md self-start overflow-hidden rounded-md bg-app-surface-variant">
          {shelfDrawers(singleStore || inStore).map((drawer) => (
            <DrawerTab
              key={drawer}
              name={drawerName(t, drawer)}
              count={counts[drawer]}
              selected={drawer === openDrawer}
              onPress={() => setOpenDrawer(drawer)}
            />
          ))}
        </VStack>
        {/* As high as the tabs, so that the dialog has the same size for each group. */}
        <View className="min-w-0 flex-1">
          <ScrollView
            key={openDrawer}
            nestedScrollEnabled
            keyboardShouldPersistTaps="handled"
            className="absolute inset-0"
            contentContainerClassName="gap-md pb-sm"
          >
            <Text role="heading" size="label">
              {drawerName(t, openDrawer)}
            </Text>
            <HStack className="flex-wrap gap-sm">
              <FilterChips
                chips={filterChips(t, value, { config, colors, stores })[openDrawer]}
                value={value}
                onChange={onChange}
              />
            </HStack>
          </ScrollView>
        </View>
      </HStack>
    </FormModal>
  );
}

type TabProps = { name: string; count: number; selected: boolean; onPress: () => void };

function DrawerTab({ name, count, selected, onPress }: TabProps) {
  return (
    <Pressable
      role="tab"
      aria-selected={selected}
      onPress={onPress}
      className={`min-h-control-touch flex-row items-center gap-xs pr-xs ${selected ? 'bg-app-primary-soft' : ''}`}
    >
      <View className={`w-stroke-stripe self-stretch ${selected ? 'bg-app-primary' : 'bg-app-border'}`} />
      <Text
        size={selected ? 'captionStrong' : 'caption'}
        numberOfLines={2}
        className={`flex-1 pl-xs ${selected ? 'text-app-primary-ink' : ''}`}
      >
        {name}
      </Text>
      <CountBubble count={count} tone="primary" placement="inline" />
    </Pressable>
  );
}
