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
import { NoticeCard, type NoticeWays } from '@/features/messaging/parts/NoticeCard';
import { AT_THE_END, useLogPlace } from '@/features/messaging/parts/useLogPlace';
import { type LogRow, logRows, type OutgoingLine } from '@/features/messaging/rules/history';
import { TextLink } from '@/ui/blocks/TextLink';

const FROM_THE_END = {
  startRenderingFromBottom: true,
  autoscrollToBottomThreshold: AT_THE_END,
  animateAutoScrollToBottom: false,
};

type Props = {
  lines: OutgoingLine[];
  history: History;
  /** Stands above the oldest line. */
  opening?: ReactElement;
  ways?: NoticeWays;
};

/** The lines of a conversation under their days; it opens at its end and is read backwards. */
export function MessageLog({ lines, history, opening, ways }: Props) {
  const { t } = useTranslation();
  const list = useRef<FlashListRef<LogRow>>(null);
  const { whole, wantsOlder, olderFailed, readOlder } = history;
  const rows = logRows(lines, whole, !!opening);
  const { hidden, start, note, keepTheEnd } = useLogPlace(list, rows);

  const written = lines.findLast(({ waiting }) => waiting)?.message_id;
  useEffect(() => {
    if (written) list.current?.scrollToEnd({ animated: false });
  }, [written]);

  const askForOlder = () => wantsOlder && readOlder();
  const onScroll: ScrollHandler = (event) => {
    note(event.nativeEvent);
    whenNearTheTop(askForOlder)(event);
  };

  const drawn = (row: LogRow) => {
    if (row.kind === 'opening') return opening ?? null;
    if (row.kind === 'end') return <View className="pt-sm" />;
    if (row.kind === 'day') return <DayMark label={dayLabel(t, row.recency, row.at)} />;
    return <Bubble line={row.line}>{row.kind === 'notice' ? <NoticeCard line={row.line} ways={ways} /> : null}</Bubble>;
  };

  if (hidden) return null;
  return (
    <FlashList
      ref={list}
      data={rows}
      keyExtractor={({ key }) => key}
      getItemType={({ kind }) => kind}
      renderItem={({ item }) => drawn(item)}
      ListHeaderComponent={<OlderLines coming={!whole} failed={olderFailed} onRetry={readOlder} />}
      maintainVisibleContentPosition={FROM_THE_END}
      {...start}
      {...PAGE_SCROLL}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onLayout={keepTheEnd}
      CellRendererComponent={LogCell}
      // Nothing scrolls where the lines don't fill the window, or the reader has waited at the top.
      onCommitLayoutEffect={() => list.current && showsItsTop(list.current) && askForOlder()}
    />
  );
}

function showsItsTop(list: FlashListRef<LogRow>) {
  const fits = list.getChildContainerDimensions().height <= list.getWindowSize().height;
  return fits || list.getFirstVisibleIndex() === 0;
}

function DayMark({ label }: { label: string }) {
  return (
    <View className="my-sm self-center rounded-full border border-app-border px-md py-xs">
      <Text size="captionStrong" className="text-app-text-muted">
        {label}
      </Text>
    </View>
  );
}

/** Of one height whatever it shows, or the lines below it would jump. */
function OlderLines({ coming, failed, onRetry }: { coming: boolean; failed: boolean; onRetry: () => void }) {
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
