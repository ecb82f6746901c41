import BadgeCheck from 'lucide-react-native/icons/badge-check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import Store from 'lucide-react-native/icons/store';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { SalesToday } from '@/api/types/salesToday';
import type { StoreDaySales } from '@/api/types/storeDaySales';
import type { StoreOrderSlice } from '@/api/types/storeOrderSlice';
import { formatTime } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { Pressable } from '@/design/buttons/Pressable';
import { Caption } from '@/design/Caption';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import type { RowsModel } from '@/design/rows/RowList';
import { RowSegment } from '@/design/rows/RowSegment';
import type { useExpandedRows } from '@/design/rows/useExpandedRows';
import { Text } from '@/design/Text';
import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { paidWithLabel } from '@/features/admin/boards/rules/salesToday';
import { Fact } from '@/ui/blocks/Fact';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { suborderBadge } from '@/ui/model/badges';
import { Money } from '@/ui/summary/Money';

type Row = { store: StoreDaySales; slice?: StoreOrderSlice };

/** List rows: the day of each store, which unfolds into its orders. */
export function storeDayRows(
  { stores, currency }: Pick<SalesToday, 'stores' | 'currency'>,
  { isExpanded, toggle }: ReturnType<typeof useExpandedRows>,
): RowsModel<Row> {
  return {
    data: stores.flatMap((store): Row[] => [
      { store },
      ...(isExpanded(store.vendor_id) ? store.slices.map((slice) => ({ store, slice })) : []),
    ]),
    keyOf: ({ store, slice }) => `${store.vendor_id} ${slice?.order_number ?? ''}`,
    typeOf: ({ slice }) => (slice ? 'order' : 'store'),
    render: ({ store, slice }) =>
      slice ? (
        <StoreOrder store={store} slice={slice} currency={currency} />
      ) : (
        <StoreDay
          store={store}
          currency={currency}
          unfolded={isExpanded(store.vendor_id)}
          onFold={() => toggle(store.vendor_id)}
        />
      ),
  };
}

/** A part of a store's card. The last one has a gap below it, before the next store. */
function Piece({ first = false, last, children }: { first?: boolean; last: boolean; children: ReactNode }) {
  return (
    <View className={last ? 'pb-sm' : ''}>
      <RowSegment first={first} last={last}>
        {children}
      </RowSegment>
    </View>
  );
}

type DayProps = { store: StoreDaySales; currency: string; unfolded: boolean; onFold: () => void };

function StoreDay({ store, currency, unfolded, onFold }: DayProps) {
  const { t } = useTranslation();
  const { textMuted } = useAppColors();
  const Indicator = unfolded ? ChevronUp : ChevronDown;

  return (
    <Piece first last={!unfolded}>
      <Pressable
        role="button"
        aria-expanded={unfolded}
        aria-label={joined(t(unfolded ? 'admin:salesToday.stores.hide' : 'admin:salesToday.stores.show'), store.name)}
        onPress={onFold}
        className="gap-md p-lg data-[active=true]:bg-app-surface-variant"
      >
        <HStack className="items-center gap-md">
          <ToneIcon soft size="lg" icon={Store} tone={store.official ? 'primary' : 'neutral'} />
          <VStack className="min-w-0 flex-1">
            <HStack className="items-center gap-sm">
              <Text size="label" numberOfLines={1} className="shrink">
                {store.name}
              </Text>
              {store.official && (
                <StatusBadge variant="soft" tone="primary" icon={BadgeCheck} label={t('store:official')} />
              )}
            </HStack>
            <Caption>
              {joined(
                t('admin:salesToday.stores.orders', { count: store.orders }),
                t('admin:salesToday.stores.units', { count: store.units }),
              )}
            </Caption>
          </VStack>
          <Indicator size={glyph.md} color={textMuted} />
        </HStack>
        <Figures of={store} currency={currency} />
      </Pressable>
    </Piece>
  );
}

type OrderProps = { store: StoreDaySales; slice: StoreOrderSlice; currency: string };

function StoreOrder({ store: { slices, official }, slice, currency }: OrderProps) {
  const { t } = useTranslation();
  const first = slice === slices[0];
  const last = slice === slices.at(-1);
  return (
    <Piece last={last}>
      <View className={classes('px-sm', first && 'border-t border-app-border pt-sm', last && 'pb-sm')}>
        <RowSegment first={first} last={last}>
          <SliceRow slice={slice} currency={currency} last={last} />
        </RowSegment>
        {last && official && (
          <View className="pt-sm">
            <Caption>{t('admin:salesToday.stores.ownOwed')}</Caption>
          </View>
        )}
      </View>
    </Piece>
  );
}

function SliceRow({ slice, currency, last }: { slice: StoreOrderSlice; currency: string; last: boolean }) {
  const { t } = useTranslation();
  return (
    <ListRow
      last={last}
      title={t('orders:number', { number: slice.order_number })}
      subtitle={
        <VStack className="gap-sm">
          <Caption line>
            {joined(paidWithLabel(t, slice.method), t('admin:salesToday.stores.units', { count: slice.units }))}
          </Caption>
          <HStack className="flex-wrap items-center justify-between gap-xs">
            <StatusBadge {...suborderBadge(t, slice.status)} />
            <Caption>{formatTime(slice.placed_at)}</Caption>
          </HStack>
          <Figures of={slice} currency={currency} />
        </VStack>
      }
    />
  );
}

const FIGURES = [
  ['sales', 'sold', 'default'],
  ['commission', 'commission', 'success'],
  ['owed', 'owed', 'warning'],
] as const;

function Figures({ of, currency }: { of: StoreDaySales | StoreOrderSlice; currency: string }) {
  const { t } = useTranslation();
  return (
    <HStack className="gap-sm">
      {FIGURES.map(([figure, name, tone]) => (
        <View key={figure} className="min-w-0 flex-1">
          <Fact
            label={t(`admin:salesToday.stores.${name}`)}
            value={<Money amount={of[figure]} currency={currency} tone={tone} />}
          />
        </View>
      ))}
    </HStack>
  );
}
