/*
 * Lays out the page of one thread and decides which state of it to show. Two sources must be there
 * before the messages appear: `record`, the thread itself, and `history`, its messages. The checks
 * run from missing thread over failed loading to still loading, and what passes them all is drawn
 * by MessageLog. The footer holds the settle button and the composer, each present only if its
 * prop is given, so the same page also works for reading only.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import Check from 'lucide-react-native/icons/check';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import type { ReactElement, ReactNode } from 'react';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { apiStatus } from '@/core/server/failure';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Loading } from '@/design/feedback/Loading';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import type { History } from '@/features/messaging/model/useHistory';
import type { Sending } from '@/features/messaging/model/useSending';
import { Composer } from '@/features/messaging/parts/Composer';
import { MessageLog } from '@/features/messaging/parts/MessageLog';
import type { NoticeLinks } from '@/features/messaging/parts/NoticeCard';
import { Screen } from '@/shell/frame/Screen';
import { Divider } from '@/ui/blocks/Divider';
import { EmptyState } from '@/ui/lists/EmptyState';
import { RetryState } from '@/ui/lists/RetryState';
import { useToast } from '@/ui/model/ToastHost';

type Props = {
  title: ReactNode;
  back?: string;
  /** The query of the thread itself. */
  record: Pick<UseQueryResult<unknown, unknown>, 'data' | 'error' | 'isLoadingError' | 'refetch'>;
  history: History;
  /** Stays above the messages. */
  head?: ReactNode;
  /** Scrolls with the messages, above the oldest one. */
  opening?: ReactElement;
  links?: NoticeLinks;
  /** Shows the composer. */
  sending?: Sending;
  /** Marks the last message as needing no answer. */
  onSettle?: () => Promise<unknown>;
};

/** The page of one conversation, for customers, stores and staff. */
export function Conversation({ title, back, record, history, head, opening, links, sending, onSettle }: Props) {
  const { t } = useTranslation();
  // The list in `sending` replaces the one in `history`, but not before the history has loaded.
  // Until then this stays undefined and the page shows its loading state, even if `sending`
  // already has messages.
  const messages = history.messages && (sending?.messages ?? history.messages);
  const frame = { title, back, measure: 'reading' } as const;

  // This must come before the general failure below, which would offer a retry for a thread that
  // isn't there. `isLoadingError` means that the first load failed, so a failed refetch leaves a
  // conversation that is already on screen in place.
  if (record.isLoadingError && apiStatus(record.error) === 404) {
    return (
      <Screen {...frame}>
        <EmptyState icon={MessageCircle} mood="unsure" title={t('messages:notFound')} />
      </Screen>
    );
  }
  // An unreachable history counts once the thread itself is there; before that, the thread's own
  // result decides between not found, failed and loading.
  if (record.isLoadingError || (record.data && history.unreachable)) {
    // One press asks for both parts again, as either of them may have failed.
    const retry = () => void Promise.all([record.refetch(), history.retry()]);
    return (
      <Screen {...frame}>
        <RetryState icon={MessageCircle} title={t('messages:detailFailed')} onRetry={retry} />
      </Screen>
    );
  }
  // An empty array passes this check, so a thread without messages gets past the loading state.
  if (!record.data || !messages) {
    return (
      <Screen {...frame}>
        <Loading />
      </Screen>
    );
  }

  const footer = (sending || onSettle) && (
    <VStack className="gap-sm px-lg py-sm">
      {onSettle && <SettleButton onSettle={onSettle} />}
      {sending && <Composer {...sending} />}
    </VStack>
  );
  // The page doesn't scroll by itself because MessageLog brings its own scrolling list. An
  // `opening` is enough to show the log, since it is drawn as one of its rows.
  return (
    <Screen {...frame} scroll={false} padded={false} footer={footer}>
      {head}
      <Divider />
      {messages.length > 0 || opening ? (
        <MessageLog messages={messages} history={history} opening={opening} links={links} />
      ) : (
        <View className="flex-1 items-center justify-center">
          <Text className="text-app-text-muted">{t('messages:none')}</Text>
        </View>
      )}
    </Screen>
  );
}

/**
 * Catches a rejected `onSettle` and turns it into a toast, so the promise never rejects unhandled
 * and the button stays there for another try.
 */
function SettleButton({ onSettle }: { onSettle: () => Promise<unknown> }) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const settle = () => onSettle().catch(() => notify({ text: t('vendor:failed'), tone: 'danger' }));
  return (
    <ActionButton
      size="sm"
      tone="secondary"
      icon={Check}
      label={t('messages:settle')}
      onPress={settle}
      className="self-center"
    />
  );
}
