import { useRef, useState } from 'react';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { LiveRoutes } from '@/features/admin/boards/parts/LiveRoutes';
import { RouteHistory } from '@/features/admin/boards/parts/RouteHistory';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { useSectionReveal } from '@/ui/model/useSectionReveal';

const VIEWS = ['live', 'history'] as const;

/** The open routes, and the closed ones. */
export function AdminRoutesScreen({ onOpen, ...place }: ScreenPlace & { onOpen: (routeId: string) => void }) {
  const { t } = useTranslation();
  const [view, show] = useState<(typeof VIEWS)[number]>('live');
  const { reveal, stack, scrollToSection } = useSectionReveal();
  const map = useRef<View>(null);
  const segments = VIEWS.map((key) => ({ key, label: t(`admin:routes.tab.${key}`) }));
  return (
    <Screen
      {...place}
      title={t('admin:routes.title')}
      measure="reading"
      topOn={view}
      reveal={reveal}
      subHeader={<SegmentedControl segments={segments} active={view} onSelect={show} />}
    >
      <View ref={stack}>
        {view === 'live' ? (
          <LiveRoutes mapRef={map} onSelect={() => scrollToSection(map)} />
        ) : (
          <RouteHistory onOpen={onOpen} />
        )}
      </View>
    </Screen>
  );
}
