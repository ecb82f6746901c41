import Radio from 'lucide-react-native/icons/radio';
import RadioOff from 'lucide-react-native/icons/radio-off';
import RouteIcon from 'lucide-react-native/icons/route';
import { type Ref, useState } from 'react';
import { View } from 'react-native';

import { useListLiveRoutes } from '@/api/admin-routes/admin-routes';
import { useReadConfig } from '@/api/config/config';
import type { LiveRoute } from '@/api/types/liveRoute';
import { formatRelativeTime } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { spanning } from '@/core/geo';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { useMinutes } from '@/design/live/useMinutes';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { routeMarks, routeStep } from '@/features/admin/boards/rules/routes';
import { Card } from '@/ui/blocks/Card';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { Steps } from '@/ui/blocks/Steps';
import { ListBody } from '@/ui/lists/ListBody';
import { MapCanvas } from '@/ui/map/MapCanvas';
import { routeBadge } from '@/ui/model/badges';

type Props = { mapRef: Ref<View>; onSelect: () => void };

/** The open routes, and below them the selected one on the map. */
export function LiveRoutes({ mapRef, onSelect }: Props) {
  const { t } = useTranslation();
  const list = useListLiveRoutes();
  const [selectedId, select] = useState('');
  const selected = list.data?.find(({ route_id }) => route_id === selectedId) ?? list.data?.[0];

  return (
    <ListBody
      list={list}
      items={list.data}
      failed={t('admin:routes.failed')}
      empty={{ icon: RouteIcon, title: t('admin:routes.empty'), description: t('admin:routes.emptyHint') }}
    >
      {(routes) => (
        <VStack className="gap-md">
          {routes.map((route) => (
            <RouteCard
              key={route.route_id}
              route={route}
              readAt={list.dataUpdatedAt}
              selected={route === selected}
              onPress={() => {
                select(route.route_id);
                onSelect();
              }}
            />
          ))}
          <View ref={mapRef} className="gap-md">
            {selected && <SelectedRoute route={selected} />}
          </View>
        </VStack>
      )}
    </ListBody>
  );
}

function SelectedRoute({ route }: { route: LiveRoute }) {
  const { t } = useTranslation();
  const { data: config } = useReadConfig();
  const marks = routeMarks(route);
  // A courier may have left out a stop, so the finished ones needn't be the first.
  const finished = route.stops.filter(({ status }) => status !== 'pending');
  const coming = route.stops.filter(({ status }) => status === 'pending');
  return (
    <>
      <Card pad="none" className="h-frame-mapWide overflow-hidden">
        <MapCanvas
          drawing={config?.map}
          placeholderLabel={t('maps:loading')}
          marks={marks}
          path={route.road}
          bounds={spanning(marks) ?? config?.map.coverage}
        />
      </Card>
      <Card className="gap-md">
        <Text size="label">{t('admin:routes.caption')}</Text>
        <Steps steps={[...finished, ...coming].map(routeStep)} currentIndex={finished.length} />
      </Card>
    </>
  );
}

type RouteCardProps = { route: LiveRoute; readAt: number; selected: boolean; onPress: () => void };

function RouteCard({ route, readAt, ...choice }: RouteCardProps) {
  const { t } = useTranslation();
  const { estimate } = route;
  return (
    <Card {...choice} pad="md" label={route.courier_name} className="gap-xs">
      <HStack className="items-center gap-sm">
        <Text size="label" numberOfLines={1} className="min-w-0 flex-1">
          {route.courier_name}
        </Text>
        <StatusBadge {...routeBadge(t, route.status)} />
      </HStack>
      <Caption>{t('admin:routes.progress', { done: route.done_stops, total: route.total_stops })}</Caption>
      {estimate && (
        <HStack className="flex-wrap items-baseline gap-sm">
          <Text size="price">{t('orders:tracking.eta', { from: estimate.from_minutes, to: estimate.to_minutes })}</Text>
          <Caption>{t('admin:routes.etaCaption')}</Caption>
        </HStack>
      )}
      <LastHeard route={route} readAt={readAt} />
    </Card>
  );
}

/** A phone reports only when it has moved, so an old position may just mean that the courier waits at a store. */
function LastHeard({ route: { whereabouts }, readAt }: Pick<RouteCardProps, 'route' | 'readAt'>) {
  const { t } = useTranslation();
  const { textMuted } = useAppColors();
  const now = Math.max(useMinutes(), readAt);
  // Counted from the refetch, since the clock of this device may be wrong.
  const heardAt = whereabouts && new Date(readAt - whereabouts.seconds_ago * 1000);
  const Icon = heardAt ? Radio : RadioOff;
  return (
    <HStack className="items-center gap-xs">
      <Icon size={glyph.sm} color={textMuted} />
      <Caption>
        {heardAt ? t('admin:routes.heard', { ago: formatRelativeTime(heardAt, now) }) : t('admin:routes.silent')}
      </Caption>
    </HStack>
  );
}
