import History from 'lucide-react-native/icons/history';

import { useListClosedRoutes } from '@/api/admin-routes/admin-routes';
import { formatDate, formatTime } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { useDatedFilters } from '@/core/listFilters';
import { Caption } from '@/design/Caption';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { routeWindow } from '@/features/admin/boards/rules/routes';
import { SearchField } from '@/ui/fields/SearchField';
import { DateRangeBar } from '@/ui/lists/DateRangeBar';
import { ListBody } from '@/ui/lists/ListBody';

const PER_PAGE = 10;

export function RouteHistory({ onOpen }: { onOpen: (routeId: string) => void }) {
  const { t } = useTranslation();
  const { search, searchFor, days, params, listed } = useDatedFilters();
  const list = useListClosedRoutes({ ...params, per_page: PER_PAGE });

  return (
    <VStack className="gap-lg">
      <DateRangeBar days={days} />
      <SearchField value={search} onChange={searchFor} placeholder={t('admin:routes.history.search')} />
      <ListBody
        list={list}
        items={list.data?.items}
        pages={list.data}
        {...listed}
        failed={t('admin:routes.history.failed')}
        unmatched={t('admin:routes.history.emptyFiltered')}
        empty={{
          icon: History,
          title: t('admin:routes.history.empty'),
          description: t('admin:routes.history.emptyHint'),
        }}
      >
        {(routes) => (
          <RowGroup>
            {routes.map((route) => (
              <ListRow
                key={route.route_id}
                title={route.courier_name}
                subtitle={
                  <>
                    <Caption>{joined(formatDate(route.delivery_date), routeWindow(t, route))}</Caption>
                    <Caption>
                      {joined(
                        t('admin:routes.history.left', {
                          time: route.started_at ? formatTime(route.started_at) : t('noValue'),
                        }),
                        t('admin:routes.history.closed', { time: formatTime(route.closed_at) }),
                      )}
                    </Caption>
                    <FailedStops count={route.failed_stops} />
                  </>
                }
                amount={t('admin:routes.history.stopsDone', { done: route.done_stops, total: route.total_stops })}
                amountCaption={t('admin:routes.history.stops')}
                onPress={() => onOpen(route.route_id)}
              />
            ))}
          </RowGroup>
        )}
      </ListBody>
    </VStack>
  );
}

export function FailedStops({ count }: { count: number }) {
  const { t } = useTranslation();
  if (!count) return null;
  return (
    <Text size="caption" className="text-app-danger">
      {t('admin:routes.history.failedStops', { count })}
    </Text>
  );
}
