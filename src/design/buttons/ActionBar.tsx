/*
 * Lays out a screen's main buttons in one row, with an optional failure message above them. The
 * children are split into slots, and the type of each slot's element decides its width and what
 * `ShiftArea` is told about it. `ShiftArea` gets the slots' labels, so that a replaced action can
 * be noticed, and `SharedRow` tells the buttons whether they have to share the width.
 */
import { isValidElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ActionButton, type ActionButtonProps } from '@/design/buttons/ActionButton';
import { ShiftArea } from '@/design/buttons/aim';
import { FavoriteButton } from '@/design/buttons/FavoriteButton';
import { IconButton } from '@/design/buttons/IconButton';
import { SharedRow } from '@/design/buttons/useSharedRow';
import { Alert } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { slotElements } from '@/design/slotElements';
import { spacing } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';

type Props = {
  /** The bar is at the very bottom of the screen, and leaves room for the safe area. */
  last?: boolean;
  /**
   * Shown as a danger alert above the buttons, inside the same bar.
   */
  failure?: string | null;
  children: ReactNode;
};

/** The bar with the buttons at the bottom of a screen. */
export function ActionBar({ last, failure, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  // A slot without a key of its own is keyed by its index. `SharedRow` counts only the slots that
  // stretch: one action beside an `IconButton` gives false, two actions give true.
  const slots = slotElements(children);
  // The safe area is not added to the usual padding: the larger of the two is used. So a phone
  // without a bottom inset still gets `spacing.md`.
  return (
    <View
      className="border-t border-app-border bg-app-surface px-lg pt-md"
      style={{ paddingBottom: last ? Math.max(bottom, spacing.md) : spacing.md }}
    >
      <VStack className="w-full max-w-measure-form gap-md self-center">
        {failure && <Alert tone="danger" text={failure} />}
        <ShiftArea replacedRowsShift rows={slots.map(actionOf)}>
          <SharedRow value={slots.filter((slot) => !keepsItsSize(slot)).length > 1}>
            <HStack className="items-center gap-sm">
              {slots.map((slot, i) => (
                <View
                  key={(isValidElement(slot) && slot.key) || i}
                  className={keepsItsSize(slot) ? 'justify-center' : 'min-w-0 flex-1'}
                >
                  {slot}
                </View>
              ))}
            </HStack>
          </SharedRow>
        </ShiftArea>
      </VStack>
    </View>
  );
}

/** Empty for a `BuyButton`: its text changes with the price, but not its action. */
const actionOf = (slot: ReactNode) =>
  isValidElement<ActionButtonProps>(slot) && slot.type === ActionButton ? slot.props.label : '';

/**
 * Compares the element's own type, so an `IconButton` inside another component counts as a slot
 * that stretches.
 */
const keepsItsSize = (slot: ReactNode) =>
  isValidElement(slot) && (slot.type === IconButton || slot.type === FavoriteButton);
