import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Portal } from 'react-native-teleport';

/** Draws over all screens, yet belongs to whoever renders it; touches pass where nothing stands. */
export function Overlay({ children }: { children: ReactNode }) {
  return (
    <Portal hostName="overlays">
      <View className="absolute inset-0" style={{ pointerEvents: 'box-none' }}>
        {children}
      </View>
    </Portal>
  );
}
