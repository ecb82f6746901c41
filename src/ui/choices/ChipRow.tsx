import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

/** A line of chips that scrolls sideways. */
export function ChipRow({ children }: { children: ReactNode }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      // Padding for chips that rise under the finger, offset by margins. On the right the line runs on to the screen's
      // edge.
      className="-my-sm -mr-lg -ml-sm grow-0"
      contentContainerClassName="gap-sm py-sm pr-lg pl-sm"
    >
      {children}
    </ScrollView>
  );
}
