import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { Portal } from 'react-native-teleport';

import { ShiftArea } from '@/design/buttons/aim';

/** Renders its children above all screens, through a portal. Touches on empty areas pass through. */
export function Overlay({ children }: { children: ReactNode }) {
  // The children wait until the container is in the page: a browser can't focus them before.
  const [place, setPlace] = useState<View | null>(null);
  return (
    <Portal hostName="overlays">
      <View ref={setPlace} pointerEvents="box-none" className="absolute inset-0">
        {place && <ShiftArea overlay>{children}</ShiftArea>}
      </View>
    </Portal>
  );
}
