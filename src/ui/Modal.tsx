import type { ReactNode } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Held } from '@/design/Held';
import { Pressable } from '@/design/Pressable';
import { motion } from '@/design/tokens/motion';
import { useDialogMotion } from '@/design/useOverlayMotion';
import { useSettled } from '@/design/useSettled';
import { Covered } from '@/ui/Covered';
import { useOverlaid } from '@/ui/model/openOverlays';
import { useBackKey } from '@/ui/model/useBackKey';
import { Overlay } from '@/ui/Overlay';

export type ModalProps = {
  isOpen: boolean;
  /** Asked by a press beside the content, the back key or Escape; it is the caller who closes it. */
  onClose: () => void;
  /** A `ModalContent`, which may stand deeper; while it leaves, all stays as it was last drawn. */
  children: ReactNode;
};

/** Covers the app with a dimmed backdrop. */
export function Modal({ isOpen, onClose, children }: ModalProps) {
  const { backdrop } = useDialogMotion();
  const overlaid = useOverlaid(isOpen);
  const leaving = useSettled(isOpen, motion.duration.slow);
  useBackKey(isOpen && !overlaid, onClose);

  if (!isOpen && !leaving) return null;
  return (
    <Overlay>
      <Covered covered={overlaid}>
        <View pointerEvents={isOpen ? 'auto' : 'none'} className="absolute inset-0">
          {isOpen && (
            <Animated.View {...backdrop} className="absolute inset-0 bg-black/50">
              <Pressable accessible={false} tabIndex={-1} onPress={onClose} className="flex-1" />
            </Animated.View>
          )}
          <Held open={isOpen}>{children}</Held>
        </View>
      </Covered>
    </Overlay>
  );
}
