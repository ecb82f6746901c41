import { useEffect } from 'react';

import { Screen } from '@/shell/frame/Screen';
import { markDrawn } from '@/shell/launch/launch';
import { HOME_PATH } from '@/shell/navigation/paths';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { OfflineState } from '@/ui/lists/OfflineState';

type Props = ScreenPlace & { title?: string; onRetry: () => void };

/** Holds the place of a page that can't open without a network; it always has a way to the others. */
export function OfflineScreen({ onRetry, back, ...place }: Props) {
  useEffect(markDrawn, []);
  return (
    <Screen {...place} back={back ?? (place.tabs ? undefined : HOME_PATH)} measure="form" dock={false}>
      <OfflineState onRetry={onRetry} />
    </Screen>
  );
}
