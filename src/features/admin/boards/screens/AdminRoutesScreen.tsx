import { useState } from 'react';

import { useTranslation } from '@/core/translation';
import { LiveRoutes } from '@/features/admin/boards/parts/LiveRoutes';
import { RouteHistory } from '@/features/admin/boards/parts/RouteHistory';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';

const VIEWS = ['live', 'history'] as const;

/** Where the couriers are, and where they have been. */
export function AdminRoutesScreen({ onOpen, ...place }: ScreenPlace & { onOpen: (routeId: string) => void }) {
  const { t } = useTranslation();
  const [view, show] = useState<(typeof VIEWS)[number]>('live');
  const segments = VIEWS.map((key) => ({ key, label: t(`admin:routes.tab.${key}`) }));
  return (
    <Screen
      {...place}
      title={t('admin:routes.title')}
      measure="reading"
      topOn={view}
      subHeader={<SegmentedControl segments={segments} active={view} onSelect={show} />}
    >
      {view === 'live' ? <LiveRoutes /> : <RouteHistory onOpen={onOpen} />}
    </Screen>
  );
}
