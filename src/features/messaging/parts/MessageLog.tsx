/*
 * Turns messages into rows of several kinds and draws them in a FlashList that starts at its
 * bottom. Scrolling feeds two things: `note` from useLogPlace, which remembers the reader's place,
 * and the loading of older messages near the top. A layout commit can ask for older messages too.
 * useLogPlace also says when the list must be taken down and where it starts when it comes back,
 * so both work on the same `rows`.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useEffect, useRef } from 'react';
import { View } from 'react-native';

import { dayLabel } from '@/core/format/dayGroups';
import { useTranslation } from '@/core/format/translation';
import { Spinner } from '@/design/feedback/Spinner';
import { HStack } from '@/design/HStack';
import { PAGE_SCROLL, type ScrollHandler, whenNearTheTop } from '@/design/rows/scrolling';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import type { History } from '@/features/messaging/model/useHistory';
import { Bubble } from '@/features/messaging/parts/Bubble';
import { LogCell } from '@/features/messaging/parts/LogCell';
import { NoticeCard, type NoticeLinks } from '@/features/messaging/parts/NoticeCard';
import { AT_THE_END, useLogPlace } from '@/features/messaging/parts/useLogPlace';
import { type LogRow, logRows, type OutgoingMessage } from '@/features/messaging/rules/history';
import { TextLink } from '@/ui/blocks/TextLink';

/**
 * Follows new messages while the reader is near the end. The threshold is a share of the visible
 * height: at 0.2, a log 600 high follows if less than 120 is left below. useLogPlace uses the same
 * constant, so both agree on what the end is.
 */
const FROM_THE_END = {
  startRenderingFromBottom: true,
  autoscrollToBottomThreshold: AT_THE_END,
  animateAutoScrollToBottom: false,
};

type Props = {
  messages: OutgoingMessage[];
  history: History;
  /** Shown above the oldest message. */
  opening?: ReactElement;
  links?: NoticeLinks;
};

/** The messages of a conversation, grouped by day. It opens at its end, and loads older messages on the way up. */
export function MessageLog({ messages, history, opening, links }: Props) {
  const { t } = useTranslation();
  const list = useRef<FlashListRef<LogRow>>(null);
  const { complete, canLoadOlder, olderFailed, loadOlder } = history;
  // `complete` tells logRows whether the oldest loaded message is also the first of the thread.
  const rows = logRows(messages, complete, !!opening);
  const { hidden, start, note, keepTheEnd } = useLogPlace(list, rows);

  // The id of the newest message still waiting. When it changes to another id, the effect scrolls
  // to the end even if the reader was far up. Once nothing waits it becomes undefined, and the
  // effect leaves the position alone.
  const written = messages.findLast(({ waiting }) => waiting)?.message_id;
  useEffect(() => {
    if (written) list.current?.scrollToEnd({ animated: false });
  }, [written]);

  // Scrolling and layout commits can call this many times in a row, so `canLoadOlder` has to hold
  // back the calls that come too early. The retry link calls `loadOlder` directly.
  const askForOlder = () => canLoadOlder && loadOlder();
  const onScroll: ScrollHandler = (event) => {
    note(event.nativeEvent);
    whenNearTheTop(askForOlder)(event);
  };

  const drawn = (row: LogRow) => {
    if (row.kind === 'opening') return opening ?? null;
    // An empty row that leaves some room below the last message.
    if (row.kind === 'end') return <View className="pt-sm" />;
    if (row.kind === 'day') return <DayHeading label={dayLabel(t, row.at)} />;
    return (
      <Bubble message={row.message}>
        {row.kind === 'notice' ? <NoticeCard message={row.message} links={links} /> : null}
      </Bubble>
    );
  };

  // Stands after all hooks, since their order must stay the same in every render. Returning null
  // unmounts the list, and the next mount takes its position from `start`.
  if (hidden) return null;
  return (
    <FlashList
      ref={list}
      data={rows}
      keyExtractor={({ key }) => key}
      getItemType={({ kind }) => kind}
      renderItem={({ item }) => drawn(item)}
      ListHeaderComponent={<OlderMessages coming={!complete} failed={olderFailed} onRetry={loadOlder} />}
      maintainVisibleContentPosition={FROM_THE_END}
      {...start}
      {...PAGE_SCROLL}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onLayout={keepTheEnd}
      CellRendererComponent={LogCell}
      // There is no scroll event if the messages don't fill the window, or if the reader waits at the top.
      onCommitLayoutEffect={() => list.current && showsItsTop(list.current) && askForOlder()}
    />
  );
}

/**
 * True if the rows fit into the window, such as 400 of content in 600 of height, or if the first
 * row is visible.
 */
function showsItsTop(list: FlashListRef<LogRow>) {
  const fits = list.getChildContainerDimensions().height <= list.getWindowSize().height;
  return fits || list.getFirstVisibleIndex() === 0;
}

function DayHeading({ label }: { label: string }) {
  return (
    <View className="my-sm self-center rounded-full border border-app-border px-md py-xs">
      <Text size="captionStrong" className="text-app-text-muted">
        {label}
      </Text>
    </View>
  );
}

/** Its height never changes, or the messages below would jump. */
function OlderMessages({ coming, failed, onRetry }: { coming: boolean; failed: boolean; onRetry: () => void }) {
  const { t } = useTranslation();
  const { textMuted } = useAppColors();
  return (
    <HStack className="min-h-control-compact items-center justify-center gap-sm px-lg">
      {failed ? (
        <>
          <Text size="caption" className="shrink text-app-danger">
            {t('messages:failed')}
          </Text>
          <TextLink role="button" label={t('retry')} onPress={onRetry} />
        </>
      ) : (
        coming && <Spinner color={textMuted} />
      )}
    </HStack>
  );
}
