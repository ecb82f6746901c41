/*
 * Frames its rows as one card and passes their keys, in order, to `ShiftArea`.
 */
import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import { View } from 'react-native';

import { ShiftArea } from '@/design/buttons/aim';
import { classes } from '@/design/theme/classes';
import { GROUP } from '@/design/tokens/boxes';
import { EDGE, type Tone } from '@/design/tokens/tones';

/** A card with rows. It sets `last` on the last one. */
export function RowGroup({ tone, children }: { tone?: Tone; children: ReactNode }) {
  // Drops strings, numbers and empty children, so that a conditional row that is absent can't take
  // the place of the last one. `toArray` also gives each element a key.
  const rows = Children.toArray(children).filter((child) => isValidElement<{ last?: boolean }>(child));
  return (
    <View className={classes(GROUP, tone && EDGE[tone])}>
      <ShiftArea rows={rows.map(({ key }) => key ?? '')}>
        {rows.map((row, i) => cloneElement(row, { last: i === rows.length - 1 }))}
      </ShiftArea>
    </View>
  );
}
