import MapPin from 'lucide-react-native/icons/map-pin';
import PackageCheck from 'lucide-react-native/icons/package-check';

import { useListCourierDeliveries } from '@/api/courier/courier';
import type { DeliveredOrder } from '@/api/types/deliveredOrder';
import { formatTime } from '@/core/format/dates';
import { underDays } from '@/core/format/dayGroups';
import { useTranslation } from '@/core/format/translation';
import { formatList, joined } from '@/core/format/wording';
import { useDatedFilters } from '@/core/listFilters';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { IconLine } from '@/features/courier/parts/Address';
import { laneCaption } from '@/features/courier/rules/route';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Card } from '@/ui/blocks/Card';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { SearchField } from '@/ui/fields/SearchField';
import { DateRangeBar } from '@/ui/lists/DateRangeBar';
import { DayHeading } from '@/ui/lists/DayHeading';
import { ListBody } from '@/ui/lists/ListBody';
import { orderBadge } from '@/ui/model/badges';
import { Money } from '@/ui/summary/Money';

/** The orders that this courier has delivered, by day. */
export function CourierDeliveredScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const { search, searchFor, days, params, listed } = useDatedFilters();
  const list = useListCourierDeliveries(params);

  return (
    <Screen
      {...place}
      title={t('courier:delivered.title')}
      measure="reading"
      topOn={list.data?.page}
      subHeader={<SearchField value={search} onChange={searchFor} placeholder={t('courier:delivered.search')} />}
    >
      <VStack className="gap-lg">
        <DateRangeBar days={days} />
        <ListBody
          list={list}
          items={list.data?.items}
          pages={list.data}
          {...listed}
          failed={t('courier:delivered.failed')}
          unmatched={t('courier:delivered.emptyFiltered')}
          empty={{
            icon: PackageCheck,
            title: t('courier:delivered.empty'),
            description: t('courier:delivered.emptyHint'),
          }}
        >
          {(rows) => (
            <VStack className="gap-md">
              <Caption>{t('courier:delivered.found', { count: list.data?.total ?? 0 })}</Caption>
              {underDays(t, rows, (row) => row.delivered_at).map(({ heading, items }) => (
                <VStack key={items[0].order_id} className="gap-sm">
                  <DayHeading label={heading} caption={t('courier:delivered.found', { count: items.length })} />
                  {items.map((row) => (
                    <Delivery key={row.order_id} row={row} />
                  ))}
                </VStack>
              ))}
            </VStack>
          )}
        </ListBody>
      </VStack>
    </Screen>
  );
}

function Delivery({ row }: { row: DeliveredOrder }) {
  const { t } = useTranslation();
  return (
    <Card stripe="success" pad="md" className="gap-xs">
      <HStack className="flex-wrap items-center gap-sm">
        <Text size="label">{t('orders:number', { number: row.number })}</Text>
        <Text size="caption" className="grow text-app-text-muted">
          {formatTime(row.delivered_at)}
        </Text>
        <StatusBadge {...orderBadge(t, 'delivered')} />
      </HStack>
      <Text numberOfLines={1}>{t('courier:delivered.from', { stores: formatList(row.vendor_names) })}</Text>
      {row.address_line ? (
        <IconLine icon={MapPin}>
          <Caption shrink line>
            {row.address_line}
          </Caption>
        </IconLine>
      ) : null}
      <HStack className="items-center gap-md">
        <Text size="caption" className="min-w-0 flex-1 text-app-text-muted">
          {joined(
            t('orders:units', { count: row.item_count }),
            laneCaption(t, row.is_immediate ? null : row.delivery_window),
          )}
        </Text>
        <Money size="total" amount={row.total} currency={row.currency} />
      </HStack>
    </Card>
  );
}
