import CalendarDays from 'lucide-react-native/icons/calendar-days';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import { useState } from 'react';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { rangeLabel } from '@/core/listFilters';
import { ActionButton } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import type { OrdersTab } from '@/features/admin/orders/model/useOrdersTab';
import { Chip } from '@/ui/choices/Chip';
import { ChipRow } from '@/ui/choices/ChipRow';
import { FormModal } from '@/ui/dialogs/FormModal';
import { LabelledField } from '@/ui/fields/LabelledField';
import { SearchField } from '@/ui/fields/SearchField';
import { SelectField } from '@/ui/fields/SelectField';
import { DateRangeBar } from '@/ui/lists/DateRangeBar';

export function OrderFilters({ tab }: { tab: OrdersTab }) {
  const { t } = useTranslation();
  const { days, chosen, values } = tab;
  const [open, setOpen] = useState(false);
  const dates = rangeLabel(t, days.range);
  const amount = chosen.length + (dates ? 1 : 0);
  const title = amount ? t('admin:orders.filters.titleWith', { amount }) : t('admin:orders.filters.title');

  return (
    <>
      <HStack className="items-center gap-sm">
        <View className="min-w-0 flex-1">
          <SearchField
            value={tab.listed.search}
            onChange={tab.searchFor}
            maxLength={100}
            placeholder={t('admin:orders.search')}
          />
        </View>
        <ActionButton size="sm" tone="secondary" icon={SlidersHorizontal} label={title} onPress={() => setOpen(true)} />
      </HStack>
      {amount > 0 && (
        <ChipRow>
          {dates ? <Chip selected icon={CalendarDays} label={dates} onRemove={days.clear} /> : null}
          {chosen.map(({ key, label, options }) => (
            <Chip
              key={key}
              selected
              label={t('admin:orders.filters.chosen', {
                filter: label,
                value: options.find(({ value }) => value === values[key])?.label ?? '',
              })}
              onRemove={() => tab.filter(key, '')}
            />
          ))}
        </ChipRow>
      )}
      <FormModal
        isOpen={open}
        onClose={() => setOpen(false)}
        title={title}
        secondary={{ label: t('clearFilters'), onPress: tab.clearFilters }}
        primary={{ label: t('admin:orders.filters.show', { count: tab.total }), onPress: () => setOpen(false) }}
      >
        <DateRangeBar days={days} />
        {tab.choices.map(({ key, label, all, options }) => (
          <LabelledField key={key} label={label}>
            <SelectField
              searchable={key === 'store'}
              value={values[key]}
              placeholder={all}
              options={[{ value: '', label: all }, ...options]}
              onChange={(value) => tab.filter(key, value)}
            />
          </LabelledField>
        ))}
      </FormModal>
    </>
  );
}
