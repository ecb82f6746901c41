import { type ComponentProps, useState } from 'react';
import { type BlurEvent, type FocusEvent, Platform, Pressable as PlainPressable } from 'react-native';

import { useAim } from '@/design/buttons/aim';
import { notePress } from '@/design/buttons/screenReaderFocus';
import { classes } from '@/design/theme/classes';

const BASE =
  'data-[focus-visible=true]:outline-none data-[focus-visible=true]:ring data-[focus-visible=true]:ring-app-info data-[disabled=true]:opacity-disabled';

export type PressableProps = ComponentProps<typeof PlainPressable> & {
  /**
   * For buttons that only show something. People press them in quick succession, so a tap counts sooner after a change.
   */
  harmless?: boolean;
  /**
   * Identifies what a press does, if that can change: the second tap of a double tap then doesn't run the new action.
   */
  actionKey?: string;
};

/**
 * React Native's button with a class for each of its states: "data-[active=true]:" while it is pressed, and likewise
 * hover, focus-visible and disabled. Ignores taps that were meant for another button, which was there a moment ago.
 */
export function Pressable({ className, disabled, onPress, harmless = false, actionKey = '', ...rest }: PressableProps) {
  const isAimedAt = useAim(actionKey, harmless);
  const [active, setActive] = useState(false);
  const [hover, setHover] = useState(false);
  const [focus, setFocus] = useState(false);
  const states = {
    'data-active': active,
    'data-hover': hover,
    'data-focus-visible': focus,
    'data-disabled': Boolean(disabled),
  };
  return (
    <PlainPressable
      {...rest}
      {...states}
      {...KEYS}
      disabled={disabled}
      className={classes(BASE, className)}
      onPress={
        onPress &&
        ((event) => {
          if (!isAimedAt(event)) return;
          notePress(event);
          onPress(event);
        })
      }
      onPressIn={(event) => {
        setActive(true);
        rest.onPressIn?.(event);
      }}
      onPressOut={(event) => {
        setActive(false);
        rest.onPressOut?.(event);
      }}
      onHoverIn={(event) => {
        setHover(true);
        rest.onHoverIn?.(event);
      }}
      onHoverOut={(event) => {
        setHover(false);
        rest.onHoverOut?.(event);
      }}
      onFocus={(event) => {
        setFocus(showsFocus(event));
        rest.onFocus?.(event);
      }}
      onBlur={(event: BlurEvent) => {
        setFocus(false);
        rest.onBlur?.(event);
      }}
    />
  );
}

/** Browsers let the space bar press only buttons, and Enter only links with an `href`. */
function pressByKey(event: KeyboardEvent) {
  const place = event.currentTarget as HTMLElement;
  const role = place.getAttribute('role') ?? '';
  const missed =
    event.key === ' ' ? SPACED.includes(role) : event.key === 'Enter' && role === 'link' && !('href' in place);
  if (!missed || event.target !== place) return;
  event.preventDefault();
  if (!event.repeat) place.click();
}

const SPACED = ['checkbox', 'radio', 'switch', 'tab'];
const KEYS = Platform.OS === 'web' ? { onKeyDown: pressByKey } : {};

/** Browsers also focus an element that was clicked. Phones only focus one that a keyboard has reached. */
function showsFocus({ target }: FocusEvent) {
  return Platform.OS !== 'web' || (target as unknown as Element).matches(':focus-visible');
}
