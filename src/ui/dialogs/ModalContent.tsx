import type { ComponentProps, ReactNode } from 'react';
import Animated from 'react-native-reanimated';

import { useHeldOpen } from '@/design/live/Held';
import { useDialogMotion } from '@/design/motion/useOverlayMotion';
import { classes } from '@/design/theme/classes';
import { FLOATING } from '@/design/tokens/boxes';

const WIDTH = {
  xs: 'w-[60%] max-w-dialog-xs',
  sm: 'w-[70%] max-w-dialog-sm',
  md: 'w-[80%] max-w-dialog-md',
  lg: 'w-[90%] max-w-dialog-lg',
  full: 'w-full',
};

export type ModalSize = keyof typeof WIDTH;

type Props = {
  size?: ModalSize;
  /** Other animations than a dialog's. */
  motion?: Pick<ComponentProps<typeof Animated.View>, 'entering' | 'exiting' | 'layout'>;
  /** The id of the element with the title. */
  labelledBy?: string;
  /** For screen readers, if no title is visible. */
  label?: string;
  /** Draws no panel behind the content. */
  bare?: boolean;
  className?: string;
  children: ReactNode;
};

/** The panel of a `Modal`. */
export function ModalContent({ size = 'md', motion, labelledBy, label, bare, className, children }: Props) {
  const dialog = useDialogMotion();
  if (!useHeldOpen()) return null; // unmounting starts the exit animation
  return (
    <Animated.View
      {...(motion ?? dialog.content)}
      role="dialog"
      aria-modal
      aria-labelledby={labelledBy}
      aria-label={label}
      tabIndex={-1}
      // In a browser the entering animation hides it at first, and a hidden element can't take the focus.
      className={classes('overflow-hidden outline-none web:visible!', !bare && FLOATING, WIDTH[size], className)}
    >
      {children}
    </Animated.View>
  );
}
