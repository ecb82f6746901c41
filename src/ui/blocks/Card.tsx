import type { ReactNode } from 'react';
import { View } from 'react-native';

import { accessibilitySelected } from '@/design/buttons/accessibilityState';
import { Pressable } from '@/design/buttons/Pressable';
import { classes } from '@/design/theme/classes';
import { CARD, CARD_PAD, CARD_SELECTED, MERCH_CARD, WELL } from '@/design/tokens/boxes';
import { spacing, stroke } from '@/design/tokens/scales';
import { STRIPE, type Tone } from '@/design/tokens/tones';

type Props = {
  pad?: 'none' | 'md' | 'lg';
  tone?: 'surface' | 'well';
  /** The colour of a bar down the left side. */
  stripe?: Tone;
  selected?: boolean;
  /** Uses the frame of product cards, with rounder corners. */
  merch?: boolean;
  onPress?: () => void;
  /** For screen readers, if the card has an `onPress`. They read the hint after it. */
  label?: string;
  hint?: string;
  /** The ids of the elements with the same text: browsers have no `accessibilityHint`. */
  hintId?: string;
  className?: string;
  children: ReactNode;
};

export function Card({ pad = 'lg', tone = 'surface', stripe, selected, merch, onPress, label, ...rest }: Props) {
  const frame = merch ? MERCH_CARD : tone === 'well' ? WELL : CARD;
  const look = classes(
    frame,
    pad !== 'none' && CARD_PAD[pad],
    stripe && 'overflow-hidden',
    onPress && 'data-[active=true]:bg-app-surface-variant',
    selected && CARD_SELECTED,
    rest.className,
  );
  const room = stripe && { paddingLeft: stroke.stripe + (pad === 'none' ? 0 : spacing[pad]) };
  const content = (
    <>
      {stripe && <View className={`absolute inset-y-0 left-0 w-stroke-stripe ${STRIPE[stripe]}`} />}
      {rest.children}
    </>
  );

  if (!onPress) {
    return (
      <View className={look} style={room}>
        {content}
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      aria-label={label}
      accessibilityHint={rest.hint}
      aria-describedby={rest.hintId}
      {...accessibilitySelected(selected)}
      onPress={onPress}
      className={look}
      style={room}
    >
      {content}
    </Pressable>
  );
}
