import { type ComponentProps, useState } from 'react';
import { type BlurEvent, type FocusEvent, Platform, Pressable as PlainPressable } from 'react-native';

import { useAim } from '@/design/buttons/aim';
import { notePress } from '@/design/buttons/screenReaderFocus';
import { classes } from '@/design/theme/classes';

const BASE =
  'data-[focus-visible=true]:outline-none data-[focus-visible=true]:ring data-[focus-visible=true]:ring-app-info data-[disabled=true]:opacity-disabled';

export type PressableProps = ComponentProps<typeof PlainPressable> & {
  /** It only shows something, and people go from one such button to the next in a hurry. */
  harmless?: boolean;
  /** What a press does now, where that changes: a second tap isn't meant for what the button has become. */
  actionKey?: string;
};

/**
 * Shows its states to classes: "data-[active=true]:" while pressed, and likewise hover, focus-visible and disabled.
 * It takes no tap that was meant for another, whose place it has just taken.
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

/** A browser would let the space bar press only buttons, and Enter no link without an address. */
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

/** A browser also focuses what was clicked; a phone only what keys have reached. */
function showsFocus({ target }: FocusEvent) {
  return Platform.OS !== 'web' || (target as unknown as Element).matches(':focus-visible');
}
