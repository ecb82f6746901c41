import { type ReactNode, useEffect } from 'react';
import { Keyboard, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useIsFocused } from '@/core/router';
import { useSettled } from '@/core/useSettled';
import { Pressable } from '@/design/buttons/Pressable';
import { Held } from '@/design/live/Held';
import { useDialogMotion } from '@/design/motion/useOverlayMotion';
import { motion } from '@/design/tokens/motion';
import { Covered } from '@/ui/dialogs/Covered';
import { Overlay } from '@/ui/dialogs/Overlay';
import { KEEP_FOCUS } from '@/ui/model/keepFocus';
import { useIsCovered } from '@/ui/model/openOverlays';
import { useBackKey } from '@/ui/model/useBackKey';

export type ModalProps = {
  isOpen: boolean;
  /** Called for a press beside the content, the back key or Escape; the caller has to close the dialog. */
  onClose: () => void;
  /** In its place for a press beside the content. */
  onBackdropPress?: () => void;
  /** A `ModalContent`, which may stand deeper; while it leaves, all stays as it was last drawn. */
  children: ReactNode;
};

/** Covers the app with a dimmed backdrop, for as long as its screen is in front. */
export function Modal({ isOpen, onClose, onBackdropPress = onClose, children }: ModalProps) {
  const { backdrop } = useDialogMotion();
  const inFront = useIsFocused();
  const shown = isOpen && inFront;
  const overlaid = useIsCovered(shown);
  const leaving = useSettled(shown, motion.duration.slow);
  const drawn = shown || leaving;
  useBackKey(shown && !overlaid, onClose);

  useEffect(() => {
    if (drawn) Keyboard.dismiss(); // it belongs to a field that is covered now
  }, [drawn]);

  if (!drawn) return null;
  return (
    <Overlay>
      <Covered covered={overlaid}>
        <View collapsable={false} pointerEvents={shown ? 'auto' : 'none'} className="absolute inset-0">
          {shown && (
            <Animated.View {...backdrop} className="absolute inset-0 bg-black/50">
              <Pressable
                {...KEEP_FOCUS}
                accessible={false}
                tabIndex={-1}
                onPress={onBackdropPress}
                className="flex-1 web:visible!"
              />
            </Animated.View>
          )}
          <Held open={shown}>{children}</Held>
        </View>
      </Covered>
    </Overlay>
  );
}
