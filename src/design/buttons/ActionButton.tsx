/*
 * The app's text button: it adds a tone, icons, a press animation and a busy state to
 * `AnimatedButton`. A press goes through `press`, which drops it while the button is busy, and
 * then through the guard, which runs `onPress` and makes the button busy while a returned promise
 * is pending. Busy changes the leading icon and the text, but doesn't disable the button.
 */
import type { ReactNode } from 'react';
import { useAnimatedStyle } from 'react-native-reanimated';

import { accessibilityPressed } from '@/design/buttons/accessibilityState';
import { AnimatedButton, ButtonText } from '@/design/buttons/Button';
import { useGuard } from '@/design/buttons/useGuard';
import { usePressScale } from '@/design/buttons/usePressScale';
import { useSharedRow } from '@/design/buttons/useSharedRow';
import { Spinner } from '@/design/feedback/Spinner';
import type { IconType } from '@/design/feedback/ToneIcon';
import { Blink } from '@/design/motion/Blink';
import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import { actionPaint, type ActionTone, FOCUS_RING } from '@/design/tokens/paints';
import { CONTROL_GLYPH, glyph } from '@/design/tokens/scales';

export type ActionButtonProps = {
  /**
   * Also identifies the action: when it changes, a tap meant for the old label can be ignored.
   */
  label: string;
  /** May return a promise. The button is busy until it settles. */
  onPress: () => unknown;
  tone?: ActionTone;
  /** Fills a danger button, which is an outline otherwise. */
  solid?: boolean;
  size?: 'md' | 'sm';
  icon?: IconType;
  /** The icon blinks now and then. */
  blink?: boolean;
  /** Shown instead of `icon`. */
  glyph?: ReactNode;
  trailingIcon?: IconType;
  disabled?: boolean;
  /**
   * For work that the caller tracks itself. It is combined with the busy state of the promise from
   * `onPress`.
   */
  busy?: boolean;
  /**
   * Replaces the visible text while busy. The action key remains `label`, so becoming busy doesn't
   * count as a new action.
   */
  busyLabel?: string;
  /** Takes the full width of its parent. */
  block?: boolean;
  /** Makes it a toggle button, and tells whether it is on. */
  pressed?: boolean;
  accessibilityLabel?: string;
  className?: string;
};

export function ActionButton({ label, size = 'md', tone = 'primary', ...props }: ActionButtonProps) {
  const { busy: running, guard } = useGuard();
  const { scale, sink, rise } = usePressScale();
  // True if other stretching buttons are in the row. The button then grows and has less padding at
  // its sides.
  const shared = useSharedRow();
  const paint = actionPaint(tone, props.solid);
  const color = useAppColors()[paint.color];

  const busy = props.busy || running;
  const action = guard(props.onPress);
  // The guard doesn't know `props.busy`, so it is checked here. The guard is still needed for a
  // second press that comes before the next render.
  const press = () => {
    if (!busy) action();
  };
  // Reads the shared value in the animated style, so the button shrinks without a React render.
  const shrunk = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const iconSize = glyph[CONTROL_GLYPH[size === 'md' ? 'touch' : 'compact']];
  const drawn = (Icon: IconType) => <Icon size={iconSize} color={color} />;

  // The spinner takes the place of whatever leads, then `glyph` goes before `icon`. `blink` has no
  // effect on a glyph, and the trailing icon stays while busy.
  const leading = () => {
    if (busy) return <Spinner color={color} />;
    if (props.glyph) return props.glyph;
    if (!props.icon) return null;
    const icon = drawn(props.icon);
    return props.blink ? <Blink>{icon}</Blink> : icon;
  };

  return (
    <AnimatedButton
      variant={paint.solid ? 'default' : 'outline'}
      size={size === 'md' ? 'default' : 'sm'}
      disabled={props.disabled}
      actionKey={label}
      onPress={press}
      onPressIn={sink}
      onPressOut={rise}
      accessibilityLabel={props.accessibilityLabel}
      aria-busy={busy}
      {...accessibilityPressed(props.pressed)}
      style={shrunk}
      className={classes(paint.box, FOCUS_RING, props.block && 'w-full', shared && 'grow px-sm', props.className)}
    >
      {leading()}
      <ButtonText numberOfLines={2} className={`shrink text-center ${paint.ink}`}>
        {(busy && props.busyLabel) || label}
      </ButtonText>
      {props.trailingIcon && drawn(props.trailingIcon)}
    </AnimatedButton>
  );
}
