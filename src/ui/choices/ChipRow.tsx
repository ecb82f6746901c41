import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

/** Chips in one line, which scrolls where they don't fit. */
export function ChipRow({ children }: { children: ReactNode }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      // Leaves room inside for a chip that rises, takes none outside, and runs on to the window's edge.
      className="-my-sm -mr-lg -ml-sm grow-0"
      contentContainerClassName="gap-sm py-sm pr-lg pl-sm"
    >
      {children}
    </ScrollView>
  );
}
