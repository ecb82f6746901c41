import MapPin from 'lucide-react-native/icons/map-pin';
import RouteIcon from 'lucide-react-native/icons/route';
import { View } from 'react-native';

import { useReadConfig } from '@/api/config/config';
import { useListCourierRoutes } from '@/api/courier/courier';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { VStack } from '@/design/VStack';
import { useCourierSharing } from '@/features/courier/model/useCourierSharing';
import { useStopSheets } from '@/features/courier/model/useStopSheets';
import { CashInHand } from '@/features/courier/parts/Cash';
import { RouteBlock } from '@/features/courier/parts/RouteBlock';
import { StopActionSheets } from '@/features/courier/parts/StopActionSheets';
import { nextStop } from '@/features/courier/rules/route';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { ListBody } from '@/ui/lists/ListBody';
import { useSectionReveal } from '@/ui/model/useSectionReveal';

const RETRY_EVERY = 5000;

/** A courier's home: the open routes, and the cash in hand. */
export function CourierRouteScreen({ onBrowse, ...place }: ScreenPlace & { onBrowse: () => void }) {
  const { t } = useTranslation();
  // After a failure the list is refetched until it succeeds. A courier couldn't go on with an outdated route.
  const list = useListCourierRoutes({
    query: { refetchInterval: ({ state }) => state.status === 'error' && RETRY_EVERY },
  });
  const { data: config } = useReadConfig();
  const sheets = useStopSheets(config?.cash_limit);
  const { emitting, ask } = useCourierSharing();
  const { reveal, stack, scrollToSection } = useSectionReveal();
  const current = nextStop(list.data?.[0]?.stops ?? []);

  return (
    <Screen {...place} title={t('courier:title')} measure="reading" topOn={current?.stop_id} reveal={reveal}>
      <View ref={stack} collapsable={false} className="gap-lg">
        {emitting && <Alert icon={MapPin} text={t('courier:sharing.on')} />}
        {emitting === false && !!list.data?.length && (
          <Alert tone="warning" text={t('courier:sharing.off')}>
            <ActionButton size="sm" label={t('courier:sharing.allow')} onPress={ask} />
          </Alert>
        )}
        <ListBody
          list={list}
          items={list.data}
          failed={t('courier:route.failed')}
          empty={{
            icon: RouteIcon,
            title: t('courier:route.empty'),
            description: t('courier:route.emptyHint'),
            actionLabel: t('courier:route.browse'),
            onAction: onBrowse,
          }}
        >
          {(routes) => (
            <VStack className="gap-xxl">
              {routes.map((route) => (
                <RouteBlock
                  key={route.route_id}
                  route={route}
                  drawing={config?.map ?? undefined}
                  sheets={sheets}
                  scrollTo={scrollToSection}
                />
              ))}
            </VStack>
          )}
        </ListBody>
        <CashInHand />
      </View>
      <StopActionSheets sheets={sheets} />
    </Screen>
  );
}
