import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PortalHost } from 'react-native-teleport';

import { Covered } from '@/ui/dialogs/Covered';
import { useAnyOverlay } from '@/ui/model/openOverlays';

/** Wraps all screens. Open dialogs and sheets are above them, and hide them from screen readers and the keyboard. */
export function OverlayLayer({ children }: { children: ReactNode }) {
  return (
    <>
      <Covered covered={useAnyOverlay()}>{children}</Covered>
      <PortalHost name="overlays" style={StyleSheet.absoluteFill} />
    </>
  );
}
