import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ComponentType, type ReactElement, type Ref, useDeferredValue } from 'react';
import type { ScrollViewProps, StyleProp, ViewStyle } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

import { ShiftAreaProvider, useShiftArea } from '@/design/buttons/aim';
import { PAGE_SCROLL, type ScrollHandler } from '@/design/rows/scrolling';
import { usePullToRefresh } from '@/design/rows/usePullToRefresh';
import { RowKey } from '@/design/rows/useRowKey';
import { useScrollWatch } from '@/design/rows/useScrollWatch';
import { spacing } from '@/design/tokens/scales';

/** How far beyond the window rows are rendered, in points. */
const AHEAD = 300;

export type RowsModel<T> = {
  data: readonly T[];
  keyOf: (item: T) => string;
  /** Only rows of the same type reuse each other's views. */
  typeOf?: (item: T) => string;
  render: (item: T) => ReactElement;
  /** Shown between two rows. */
  gap?: ComponentType;
  footer?: ReactElement | null;
};

type Props<T> = {
  rows: RowsModel<T>;
  header?: ReactElement;
  listRef?: Ref<FlashListRef<T>>;
  /** The screen has text fields, which must stay above the keyboard. */
  typing?: boolean;
  /** On a dark hero. */
  inverse?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: ViewStyle;
  onScroll?: ScrollHandler;
  /** Called near the end: on scrolling down, and when the rows don't fill the window. */
  onEndReached?: () => void;
};

export function RowList<T>({ rows, header, listRef, typing, inverse, onScroll, onEndReached, ...styles }: Props<T>) {
  const refreshControl = usePullToRefresh(inverse);
  // Before the first rows have loaded, the list has no end to reach.
  const watch = useScrollWatch({ onScroll, onEndReached: rows.data.length ? onEndReached : undefined });

  // For the rows only, since the header stays where it is.
  const area = useShiftArea({ rows: rows.data.map(rows.keyOf) });
  // Renders the visible rows before those beyond the window.
  const shown = useDeferredValue(rows.data.length > 0, false);
  return (
    <FlashList
      {...styles}
      ref={listRef}
      data={rows.data}
      keyExtractor={rows.keyOf}
      getItemType={rows.typeOf}
      renderItem={({ item }) => (
        <ShiftAreaProvider value={area}>
          <RowKey value={rows.keyOf(item)}>{rows.render(item)}</RowKey>
        </ShiftAreaProvider>
      )}
      ItemSeparatorComponent={rows.gap}
      ListHeaderComponent={header}
      ListFooterComponent={rows.footer}
      maintainVisibleContentPosition={{ disabled: true }}
      refreshControl={refreshControl}
      renderScrollComponent={typing ? TypingScroll : undefined}
      {...PAGE_SCROLL}
      scrollEventThrottle={16}
      drawDistance={shown ? AHEAD : 0}
      {...watch}
    />
  );
}

function TypingScroll(props: ScrollViewProps) {
  return <KeyboardAwareScrollView {...props} bottomOffset={spacing.lg} />;
}
