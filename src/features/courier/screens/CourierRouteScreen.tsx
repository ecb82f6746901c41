import MapPin from 'lucide-react-native/icons/map-pin';
import RouteIcon from 'lucide-react-native/icons/route';
import { useEffect, useEffectEvent, useRef } from 'react';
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

/** A courier's home: the open routes, and the cash in hand. */
export function CourierRouteScreen({ onBrowse, ...place }: ScreenPlace & { onBrowse: () => void }) {
  const { t } = useTranslation();
  const list = useListCourierRoutes();
  const { data: config } = useReadConfig();
  const sheets = useStopSheets(config?.cash_limit);
  const { emitting, ask } = useCourierSharing();
  const atWork = list.data?.find(({ stops }) => nextStop(stops));
  const { reveal, stack, current } = useCurrentStopReveal(atWork && nextStop(atWork.stops)?.stop_id);

  return (
    <Screen {...place} title={t('courier:title')} measure="reading" reveal={reveal}>
      <View ref={stack} collapsable={false} className="gap-lg">
        <CashInHand />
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
                  currentRef={route === atWork ? current : undefined}
                />
              ))}
            </VStack>
          )}
        </ListBody>
      </View>
      <StopActionSheets sheets={sheets} />
    </Screen>
  );
}

/** Brings the stop to work now into view, when the page opens and whenever it is another one. */
function useCurrentStopReveal(stopId: string | undefined) {
  const { reveal, stack, bringUp } = useSectionReveal();
  const current = useRef<View>(null);
  const show = useEffectEvent(() => bringUp(current));

  useEffect(() => {
    if (stopId) show();
  }, [stopId]);

  return { reveal, stack, current };
}
