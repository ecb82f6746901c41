import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

/** Chips in one line, which scrolls where they don't fit. */
export function ChipRow({ children }: { children: ReactNode }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      // Leaves room inside for a chip that rises, and takes none outside.
      className="-m-sm grow-0"
      contentContainerClassName="gap-sm p-sm"
    >
      {children}
    </ScrollView>
  );
}
