import { useEffect } from 'react';

import { Screen } from '@/shell/frame/Screen';
import { markDrawn } from '@/shell/launch/launch';
import { HOME_PATH } from '@/shell/navigation/paths';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { OfflineState } from '@/ui/lists/OfflineState';

type Props = ScreenPlace & { title?: string; onRetry: () => void };

/** Shown in place of a page that can't load without a network; its tabs or back button lead to other pages. */
export function OfflineScreen({ onRetry, back, ...place }: Props) {
  useEffect(markDrawn, []);
  return (
    <Screen {...place} back={back ?? (place.tabs ? undefined : HOME_PATH)} measure="form" dock={false}>
      <OfflineState onRetry={onRetry} />
    </Screen>
  );
}
