import type { ReactNode } from 'react';

import { Press } from '@/design/buttons/Press';
import { Spinner } from '@/design/feedback/Spinner';
import type { IconType } from '@/design/feedback/ToneIcon';
import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import { CONTROL_SQUARE } from '@/design/tokens/boxes';
import { FOCUS_RING, ICON_BUTTON, type IconButtonTone } from '@/design/tokens/paints';
import { control, CONTROL_GLYPH, type ControlSize, glyph, reach } from '@/design/tokens/scales';

export type IconButtonProps = {
  icon?: IconType;
  /** What it shows instead of an icon. */
  glyph?: ReactNode;
  onPress?: () => void;
  /** Read out. */
  label?: string;
  size?: ControlSize;
  tone?: IconButtonTone;
  disabled?: boolean;
  busy?: boolean;
  className?: string;
};

export function IconButton({
  icon: Icon,
  size = 'compact',
  tone = 'default',
  busy = false,
  ...props
}: IconButtonProps) {
  const paint = ICON_BUTTON[tone];
  const color = useAppColors()[paint.color];
  return (
    <Press
      accessibilityRole="button"
      accessibilityLabel={props.label}
      aria-busy={busy}
      disabled={props.disabled}
      hitSlop={reach(control[size])}
      onPress={() => !busy && props.onPress?.()}
      className={classes(
        'flex-none items-center justify-center rounded-full',
        CONTROL_SQUARE[size],
        paint.box,
        FOCUS_RING,
        props.className,
      )}
    >
      {busy ? <Spinner color={color} /> : Icon ? <Icon size={glyph[CONTROL_GLYPH[size]]} color={color} /> : props.glyph}
    </Press>
  );
}
