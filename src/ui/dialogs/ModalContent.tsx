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
  /** How it comes and goes, if not as a dialog. */
  motion?: Pick<ComponentProps<typeof Animated.View>, 'entering' | 'exiting' | 'layout'>;
  /** The id of the text that names it. */
  labelledBy?: string;
  /** Its name, where no text on it says that. */
  label?: string;
  /** Its content stands on the backdrop itself. */
  bare?: boolean;
  className?: string;
  children: ReactNode;
};

/** The panel of a `Modal`. */
export function ModalContent({ size = 'md', motion, labelledBy, label, bare, className, children }: Props) {
  const dialog = useDialogMotion();
  if (!useHeldOpen()) return null; // its exit plays on what was drawn last
  return (
    <Animated.View
      {...(motion ?? dialog.content)}
      role="dialog"
      aria-modal
      aria-labelledby={labelledBy}
      aria-label={label}
      tabIndex={-1}
      // Until it moves in, the browser's animations hide it, and nothing hidden can take the focus.
      className={classes('overflow-hidden outline-none web:visible!', !bare && FLOATING, WIDTH[size], className)}
    >
      {children}
    </Animated.View>
  );
}
