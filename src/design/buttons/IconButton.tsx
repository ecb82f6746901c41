/*
 * A round button that shows only an icon, a drawing or a spinner. The size and the tone choose its
 * classes and its icon's size and colour, and `Press` adds the animation and the press handling.
 * While busy it ignores presses but isn't disabled.
 */
import type { ReactNode } from 'react';

import { Press } from '@/design/buttons/Press';
import { useLatestHandler } from '@/design/buttons/useLatestHandler';
import { Spinner } from '@/design/feedback/Spinner';
import type { IconType } from '@/design/feedback/ToneIcon';
import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import { CONTROL_SQUARE } from '@/design/tokens/boxes';
import { FOCUS_RING, ICON_BUTTON, type IconButtonTone } from '@/design/tokens/paints';
import { control, CONTROL_GLYPH, type ControlSize, glyph, reach } from '@/design/tokens/scales';

export type IconButtonProps = {
  /**
   * Drawn in the size and colour that belong to the button's `size` and `tone`. A `glyph` has to
   * bring its own.
   */
  icon?: IconType;
  /** Shown instead of `icon`. */
  glyph?: ReactNode;
  onPress?: () => void;
  /** For screen readers. They read the hint after it. */
  label?: string;
  hint?: string;
  /** The id of the element with the hint: browsers have no `accessibilityHint`. */
  hintId?: string;
  /**
   * Sets the box, the icon and how far the touch area reaches beyond the box.
   */
  size?: ControlSize;
  tone?: IconButtonTone;
  disabled?: boolean;
  /**
   * Shows the spinner in place of the icon, and is announced through `aria-busy`.
   */
  busy?: boolean;
  /** See `Pressable`. */
  harmless?: boolean;
  className?: string;
};

export function IconButton(props: IconButtonProps) {
  // `glyph` is renamed to `drawing`, because `glyph` is also the imported table of icon sizes.
  const { icon: Icon, glyph: drawing, label, size = 'compact', tone = 'default', disabled, className } = props;
  const { busy = false, onPress } = props;
  // Busy doesn't disable the `Press`, so the press has to be dropped here. Without an `onPress`,
  // nothing happens.
  const press = useLatestHandler(() => !busy && onPress?.());
  const paint = ICON_BUTTON[tone];
  const color = useAppColors()[paint.color];
  return (
    <Press
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={props.hint}
      aria-describedby={props.hintId}
      aria-busy={busy}
      disabled={disabled}
      hitSlop={reach(control[size])}
      onPress={press}
      harmless={props.harmless}
      className={classes(
        'flex-none items-center justify-center rounded-full',
        CONTROL_SQUARE[size],
        paint.box,
        FOCUS_RING,
        className,
      )}
    >
      {busy ? <Spinner color={color} /> : Icon ? <Icon size={glyph[CONTROL_GLYPH[size]]} color={color} /> : drawing}
    </Press>
  );
}
