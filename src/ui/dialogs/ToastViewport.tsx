import { useEffect } from 'react';
import { View } from 'react-native';
import { KeyboardStickyView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStore } from '@/core/storage/createStore';
import { motion } from '@/design/tokens/motion';
import { spacing } from '@/design/tokens/scales';
import { Toast } from '@/ui/dialogs/Toast';
import { useAnyOverlay } from '@/ui/model/openOverlays';
import { useToastHost } from '@/ui/model/ToastHost';

/** Shows the current toast above the screens, the overlays and the keyboard. */
export function ToastViewport() {
  const { shown, floors, dismiss } = useToastHost('ToastViewport');
  const note = useStore(shown);
  const { top, bottom } = useSafeAreaInsets();
  const opened = Math.max(bottom, ...useStore(floors));
  const atTop = useAnyOverlay(); // dialogs and sheets have their buttons and fields at the bottom
  const id = note?.id;
  const stay = motion.dwell[note?.notice ? 'notice' : 'toast'];

  useEffect(() => {
    if (id === undefined) return;
    const timer = setTimeout(() => dismiss(id), stay);
    return () => clearTimeout(timer);
  }, [id, stay, dismiss]);

  return (
    <KeyboardStickyView pointerEvents="box-none" enabled={!atTop} offset={{ opened }} style={atTop ? TOP : BOTTOM}>
      <View
        aria-live="polite"
        collapsable={false} // otherwise Android announces nothing
        pointerEvents="box-none"
        className="px-lg"
        style={atTop ? { paddingTop: top + spacing.sm } : { paddingBottom: opened + spacing.lg }}
      >
        {note && <Toast {...note} key={note.id} onClose={() => dismiss(note.id)} />}
      </View>
    </KeyboardStickyView>
  );
}

const TOP = { position: 'absolute', left: 0, right: 0, top: 0 } as const;
const BOTTOM = { position: 'absolute', left: 0, right: 0, bottom: 0 } as const;
