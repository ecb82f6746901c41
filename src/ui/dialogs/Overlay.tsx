import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { Portal } from 'react-native-teleport';

import { ShiftArea } from '@/design/buttons/aim';

/** Draws over all screens, yet belongs to whoever renders it; touches pass where nothing stands. */
export function Overlay({ children }: { children: ReactNode }) {
  // A browser gives focus only to what already stands in the page.
  const [place, setPlace] = useState<View | null>(null);
  return (
    <Portal hostName="overlays">
      <View ref={setPlace} pointerEvents="box-none" className="absolute inset-0">
        {place && <ShiftArea overlay>{children}</ShiftArea>}
      </View>
    </Portal>
  );
}
