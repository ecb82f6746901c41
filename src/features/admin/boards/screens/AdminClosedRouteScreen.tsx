import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Flag from 'lucide-react-native/icons/flag';
import MapPin from 'lucide-react-native/icons/map-pin';
import Play from 'lucide-react-native/icons/play';
import RouteIcon from 'lucide-react-native/icons/route';

import { useGetClosedRoute } from '@/api/admin-routes/admin-routes';
import { formatDate, formatTime } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { FailedStops } from '@/features/admin/boards/parts/RouteHistory';
import { routeWindow, walkedSteps } from '@/features/admin/boards/rules/routes';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { BadgedTitle } from '@/ui/blocks/BadgedTitle';
import { Card } from '@/ui/blocks/Card';
import { Fact } from '@/ui/blocks/Fact';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { Steps } from '@/ui/blocks/Steps';
import { RecordBody } from '@/ui/lists/RecordBody';
import { routeBadge } from '@/ui/model/badges';

/** A closed route, stop by stop. */
export function AdminClosedRouteScreen({ routeId, ...place }: ScreenPlace & { routeId: string }) {
  const { t } = useTranslation();
  const read = useGetClosedRoute(routeId);
  return (
    <Screen
      {...place}
      title={
        read.data ? (
          <BadgedTitle title={read.data.courier_name} badge={routeBadge(t, 'closed')} />
        ) : (
          t('admin:routes.title')
        )
      }
      measure="reading"
    >
      <RecordBody read={read} icon={RouteIcon} failed={t('admin:routes.history.detailFailed')}>
        {(route) => (
          <>
            <Card tone="well" className="gap-md">
              <Fact
                icon={CalendarDays}
                label={t('admin:routes.history.date')}
                value={joined(formatDate(route.delivery_date), routeWindow(t, route))}
              />
              <Fact
                icon={Play}
                label={t('admin:routes.history.startedAt')}
                value={route.started_at ? formatTime(route.started_at) : t('noValue')}
              />
              <Fact icon={Flag} label={t('admin:routes.history.closedAt')} value={formatTime(route.closed_at)} />
              <Fact
                icon={MapPin}
                label={t('admin:routes.history.stops')}
                value={
                  <>
                    <Text size="label">
                      {t('admin:routes.history.stopsDone', { done: route.done_stops, total: route.total_stops })}
                    </Text>
                    <FailedStops count={route.failed_stops} />
                  </>
                }
              />
            </Card>
            <VStack className="gap-md">
              <PanelHeading>{t('admin:routes.history.caption')}</PanelHeading>
              <Steps steps={walkedSteps(t, route.stops)} currentIndex={route.stops.length} />
            </VStack>
          </>
        )}
      </RecordBody>
    </Screen>
  );
}
