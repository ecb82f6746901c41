import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PortalHost } from 'react-native-teleport';

import { Covered } from '@/ui/dialogs/Covered';
import { useAnyOverlay } from '@/ui/model/openOverlays';

/** Around the screens: dialogs and sheets stand over them, and keep screen readers and keys to themselves. */
export function OverlayLayer({ children }: { children: ReactNode }) {
  return (
    <>
      <Covered covered={useAnyOverlay()}>{children}</Covered>
      <PortalHost name="overlays" style={StyleSheet.absoluteFill} />
    </>
  );
}
