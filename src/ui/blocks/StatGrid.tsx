/*
 * Splits its children into rows by the available width and gives each cell an equal share of its
 * row.
 */
import { type ReactNode, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { rowsOf } from '@/core/arrays';
import { HStack } from '@/design/HStack';
import { slotElements } from '@/design/slotElements';
import { spacing, tile } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';

/** Lays out `StatTile`s in as many columns as fit. A shorter last row also fills the whole width. */
export function StatGrid({ children }: { children: ReactNode }) {
  const window = useWindowDimensions();
  const [measured, setMeasured] = useState<number>();
  // The window's width is used until the first layout reports the real one, so the number of
  // columns may change after the first render.
  const width = measured ?? window.width;
  // A row has one gap less than it has tiles, so a gap is added to the width before dividing. With
  // tiles of 150 and gaps of 10, a width of 310 gives 320 / 160 = 2 columns. A narrower tile area
  // still gets 1.
  const columns = Math.max(1, Math.floor((width + spacing.md) / (tile.stat + spacing.md)));
  return (
    <VStack className="gap-md" onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}>
      {rowsOf(slotElements(children), columns).map((row, i) => (
        <HStack key={i} className="gap-md">
          {row.map((cell, j) => (
            <View key={j} className="min-w-0 flex-1">
              {cell}
            </View>
          ))}
        </HStack>
      ))}
    </VStack>
  );
}
