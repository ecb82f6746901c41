import { type ReactNode, useEffect, useId, useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { Alert } from '@/design/feedback/Alert';
import { useHeldOpen } from '@/design/live/Held';
import { useSheetMotion } from '@/design/motion/useOverlayMotion';
import { BODY_SCROLL } from '@/design/rows/scrolling';
import { motion } from '@/design/tokens/motion';
import { measure, spacing } from '@/design/tokens/scales';
import { DialogHead } from '@/ui/dialogs/DialogHead';
import { Modal } from '@/ui/dialogs/Modal';
import { ModalContent } from '@/ui/dialogs/ModalContent';
import { Draggable } from '@/ui/effects/Draggable';

/** A drag closes the sheet beyond this share of its height, or beyond this speed in points per second. */
const FAR = 0.25;
const FAST = 900;

type PanelProps = {
  onClose: () => void;
  title: string;
  footer?: ReactNode;
  failure?: string | null;
  /** The content scrolls back to the top whenever this value changes. */
  topOn?: string | number;
  children: ReactNode;
};

/** A dialog that slides up from the bottom edge. */
export function Sheet({ open, ...panel }: PanelProps & { open: boolean }) {
  return (
    <Modal isOpen={open} onClose={panel.onClose}>
      <Panel {...panel} />
    </Modal>
  );
}

function Panel({ onClose, title, footer, failure, topOn, children }: PanelProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { content } = useSheetMotion();
  const { pull, pulled, onLayout } = usePull(onClose);
  const titleId = useId();
  const body = useRef<ScrollView>(null);

  useEffect(() => {
    if (topOn !== undefined) body.current?.scrollTo({ y: 0, animated: true });
  }, [topOn]);
  useEffect(() => {
    if (failure) body.current?.scrollTo({ y: 0, animated: true });
  }, [failure]);

  const inside = (
    <>
      {failure && (
        <View className="pb-lg">
          <Alert tone="danger" text={failure} />
        </View>
      )}
      {children}
    </>
  );

  return (
    <View
      pointerEvents="box-none"
      className="absolute inset-0 items-center justify-end"
      style={{ paddingTop: top + spacing.xxl }}
    >
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-bottom} style={SHRINKING}>
        <Animated.View style={[SHRINKING, pulled]} onLayout={onLayout}>
          <ModalContent size="full" motion={content} labelledBy={titleId} className="min-h-0 shrink rounded-b-none">
            <Draggable down {...pull}>
              <View className="items-center px-lg pt-sm">
                <View className="h-stroke-stripe w-badge-lg rounded-full bg-app-border" />
                <DialogHead id={titleId} title={title} onClose={onClose} className="w-full py-md" />
              </View>
            </Draggable>
            <ScrollView
              ref={body}
              className="shrink grow-0"
              contentContainerClassName="px-lg"
              contentContainerStyle={{ paddingBottom: footer ? spacing.md : bottom + spacing.xl }}
              {...BODY_SCROLL}
            >
              {inside}
            </ScrollView>
            {footer && (
              <View className="border-t border-app-border px-lg pt-md" style={{ paddingBottom: bottom + spacing.lg }}>
                {footer}
              </View>
            )}
          </ModalContent>
        </Animated.View>
      </KeyboardAvoidingView>
    </View>
  );
}

const SHRINKING = { width: '100%', maxWidth: measure.reading, minHeight: 0, flexShrink: 1 } as const;

/** Moves the sheet down with the finger. On release the sheet closes or springs back. */
function usePull(onClose: () => void) {
  const open = useHeldOpen();
  const drag = useSharedValue(0);
  const room = useSharedValue(0);

  useEffect(() => {
    if (open) drag.set(0);
  }, [open, drag]);

  const onDrag = (_: number, down: number) => {
    'worklet';
    drag.set(Math.max(0, down));
  };
  const onDrop = (speed: number) => {
    'worklet';
    const back = withSpring(0, motion.spring.firm);
    if (drag.get() <= room.get() * FAR && speed <= FAST) {
      drag.set(back);
      return;
    }
    drag.set(withDelay(motion.duration.slow, back)); // visible only if the caller keeps the sheet open
    scheduleOnRN(onClose);
  };

  const pulled = useAnimatedStyle(() => ({ transform: [{ translateY: drag.get() }] }));
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => room.set(nativeEvent.layout.height);
  return { pull: { onDrag, onDrop }, pulled, onLayout };
}
