import { View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { classes } from '@/design/theme/classes';
import { spacing } from '@/design/tokens/scales';
import { Modal, type ModalProps } from '@/ui/dialogs/Modal';
import { ModalContent, type ModalSize } from '@/ui/dialogs/ModalContent';

export type DialogFrameProps = ModalProps & {
  size?: ModalSize;
  /** The id of the element with the title. */
  labelledBy?: string;
  /** Draws no panel behind the content. */
  bare?: boolean;
  className?: string;
};

/** A centred dialog that stays above the keyboard. Tall content has to scroll by itself. */
export function DialogFrame({ size, labelledBy, bare, className, children, ...modal }: DialogFrameProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Modal {...modal}>
      <View
        pointerEvents="box-none"
        className="absolute inset-0 px-lg"
        style={{ paddingTop: top + spacing.lg, paddingBottom: bottom + spacing.lg }}
      >
        <KeyboardAvoidingView
          behavior="padding"
          keyboardVerticalOffset={spacing.lg}
          pointerEvents="box-none"
          style={CENTRED}
        >
          <ModalContent
            size={size}
            labelledBy={labelledBy}
            bare={bare}
            className={classes('min-h-0 w-full shrink', className)}
          >
            {children}
          </ModalContent>
        </KeyboardAvoidingView>
      </View>
    </Modal>
  );
}

const CENTRED = { flex: 1, alignItems: 'center', justifyContent: 'center' } as const;
