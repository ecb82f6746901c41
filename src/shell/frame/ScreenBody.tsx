import type { FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type Ref, useEffect, useEffectEvent, useRef } from 'react';
import { type ScrollView, useWindowDimensions } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { RowList, type RowsModel } from '@/design/rows/RowList';
import { PAGE_SCROLL, type ScrollHandler } from '@/design/rows/scrolling';
import { usePullToRefresh } from '@/design/rows/usePullToRefresh';
import { useScrollWatch } from '@/design/rows/useScrollWatch';
import { spacing } from '@/design/tokens/scales';
import { noticeScroll } from '@/features/assistant/model/glances';

export type BodyProps<Row> = {
  /** Makes the body a list that recycles its rows. The children are shown above them. */
  rows?: RowsModel<Row>;
  /** The list has text fields, which must stay above the keyboard. */
  typing?: boolean;
  /** Called near the end of the content: on scrolling down, and when it doesn't fill the window. */
  onEndReached?: () => void;
  /** Each new value scrolls to the top. */
  topOn?: unknown;
  /** Scrolls to this offset. A new `turn` repeats it. */
  reveal?: { at?: number; turn?: unknown };
};

type Props<Row> = BodyProps<Row> & {
  hero: boolean;
  padding: { paddingHorizontal: number; paddingBottom: number };
  children: ReactElement;
};

/** The scrolling content of a screen. */
export function ScreenBody<Row>({ rows, typing, onEndReached, topOn, reveal, hero, padding, children }: Props<Row>) {
  const scroller = useRef<ScrollView | FlashListRef<unknown>>(null);
  const { height } = useWindowDimensions();
  const animated = !useReducedMotion();

  const scrollTo = (offset: number) => {
    const body = scroller.current;
    if (body && 'scrollToOffset' in body) body.scrollToOffset({ offset, animated });
    else body?.scrollTo({ y: offset, animated });
  };
  useTop(topOn, scrollTo);
  useReveal(reveal, scrollTo);

  const onScroll: ScrollHandler = ({ nativeEvent }) =>
    noticeScroll({ top: height - nativeEvent.layoutMeasurement.height, bottom: height });

  if (rows) {
    return (
      <RowList
        rows={rows}
        header={children}
        listRef={scroller as Ref<never>}
        typing={typing}
        inverse={hero}
        onScroll={onScroll}
        onEndReached={onEndReached}
        contentContainerStyle={padding}
      />
    );
  }
  return (
    <ScrollBody scroller={scroller} hero={hero} padding={padding} watch={{ onScroll, onEndReached }}>
      {children}
    </ScrollBody>
  );
}

type ScrollBodyProps = Pick<Props<never>, 'hero' | 'padding' | 'children'> & {
  scroller: Ref<unknown>;
  watch: Parameters<typeof useScrollWatch>[0];
};

function ScrollBody({ scroller, hero, padding, watch, children }: ScrollBodyProps) {
  const refreshControl = usePullToRefresh(hero);
  return (
    <KeyboardAwareScrollView
      ref={scroller as Ref<never>}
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

type ScrollTo = (offset: number) => void;

function useTop(topOn: unknown, scrollTo: ScrollTo) {
  const go = useEffectEvent(scrollTo);
  const former = useRef(topOn);
  useEffect(() => {
    if (topOn === former.current) return; // a page already opens at its top
    former.current = topOn;
    if (topOn !== undefined) go(0);
  }, [topOn]);
}

function useReveal({ at, turn }: NonNullable<BodyProps<never>['reveal']> = {}, scrollTo: ScrollTo) {
  const go = useEffectEvent(scrollTo);
  useEffect(() => {
    if (at !== undefined) go(at);
  }, [at, turn]);
}
