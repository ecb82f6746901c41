import type { FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type Ref, useEffect, useEffectEvent, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { RowList, type RowsModel } from '@/design/rows/RowList';
import { PAGE_SCROLL, type ScrollHandler } from '@/design/rows/scrolling';
import { usePullToRefresh } from '@/design/rows/usePullToRefresh';
import { useScrollWatch } from '@/design/rows/useScrollWatch';
import { spacing } from '@/design/tokens/scales';
import { noticeScroll } from '@/features/rewards/model/glances';

export type BodyProps<Row> = {
  /** Makes the body a list of rows, for feeds of any length; the children stand above them. */
  rows?: RowsModel<Row>;
  /** Of a list: it has text fields, which must stay above the keyboard. */
  typing?: boolean;
  /** Called for as long as the end of the content is near. */
  onEndReached?: () => void;
  /** Each new value brings the top back into view. */
  topOn?: unknown;
  /** Brings a place of the content into view; `turn` repeats it. */
  reveal?: { at?: number; turn?: unknown };
};

type Props<Row> = BodyProps<Row> & {
  hero: boolean;
  padding: { paddingHorizontal: number; paddingBottom: number };
  children: ReactElement;
};

/** What scrolls between the bars of a screen. */
export function ScreenBody<Row>({ rows, typing, onEndReached, topOn, reveal, hero, padding, children }: Props<Row>) {
  const list = useRef<FlashListRef<Row>>(null);
  const view = useRef<KeyboardAwareScrollViewRef>(null);
  const { height } = useWindowDimensions();
  const animated = !useReducedMotion();

  useReveal(topOn, reveal, (offset) => {
    list.current?.scrollToOffset({ offset, animated });
    view.current?.scrollTo({ y: offset, animated });
  });

  const onScroll: ScrollHandler = ({ nativeEvent }) =>
    noticeScroll({ top: height - nativeEvent.layoutMeasurement.height, bottom: height });

  if (rows) {
    return (
      <RowList
        rows={rows}
        header={children}
        listRef={list}
        typing={typing}
        inverse={hero}
        onScroll={onScroll}
        onEndReached={onEndReached}
        contentContainerStyle={padding}
      />
    );
  }
  return (
    <ScrollBody viewRef={view} hero={hero} padding={padding} watch={{ onScroll, onEndReached }}>
      {children}
    </ScrollBody>
  );
}

type ScrollBodyProps = Pick<Props<never>, 'hero' | 'padding' | 'children'> & {
  viewRef: Ref<KeyboardAwareScrollViewRef>;
  watch: Parameters<typeof useScrollWatch>[0];
};

function ScrollBody({ viewRef, hero, padding, watch, children }: ScrollBodyProps) {
  const refreshControl = usePullToRefresh(hero);
  return (
    <KeyboardAwareScrollView
      ref={viewRef}
      bottomOffset={spacing.lg}
      refreshControl={refreshControl}
      {...PAGE_SCROLL}
      scrollEventThrottle={16}
      contentContainerStyle={padding}
      {...useScrollWatch(watch)}
    >
      {children}
    </KeyboardAwareScrollView>
  );
}

function useReveal(topOn: unknown, reveal: BodyProps<never>['reveal'], scrollTo: (offset: number) => void) {
  const go = useEffectEvent(scrollTo);
  const former = useRef(topOn);
  useEffect(() => {
    if (topOn === former.current) return; // a page opens at its top
    former.current = topOn;
    if (topOn !== undefined) go(0);
  }, [topOn]);

  const { at, turn } = reveal ?? {};
  useEffect(() => {
    if (at !== undefined) go(at);
  }, [at, turn]);
}
