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
import type { NoticeWays } from '@/features/messaging/parts/NoticeCard';
import { Screen } from '@/shell/frame/Screen';
import { Divider } from '@/ui/blocks/Divider';
import { EmptyState } from '@/ui/lists/EmptyState';
import { RetryState } from '@/ui/lists/RetryState';
import { useToast } from '@/ui/model/ToastHost';

type Props = {
  title: ReactNode;
  back?: string;
  /** The read of the thread itself. */
  record: Pick<UseQueryResult<unknown, unknown>, 'data' | 'error' | 'isLoadingError' | 'refetch'>;
  history: History;
  /** Stays above the lines. */
  head?: ReactNode;
  /** Scrolls with them, above the oldest. */
  opening?: ReactElement;
  ways?: NoticeWays;
  /** Without it there is no composer. */
  sending?: Sending;
  /** Says that the last line needs no answer. */
  onSettle?: () => Promise<unknown>;
};

/** A page that is one conversation, be it a customer's, a store's or a desk's. */
export function Conversation({ title, back, record, history, head, opening, ways, sending, onSettle }: Props) {
  const { t } = useTranslation();
  const lines = history.lines && (sending?.lines ?? history.lines);
  const frame = { title, back, measure: 'reading' } as const;

  if (record.isLoadingError && apiStatus(record.error) === 404) {
    return (
      <Screen {...frame}>
        <EmptyState icon={MessageCircle} mood="unsure" title={t('messages:notFound')} />
      </Screen>
    );
  }
  if (record.isLoadingError || (record.data && history.unreachable)) {
    const retry = () => void Promise.all([record.refetch(), history.retry()]);
    return (
      <Screen {...frame}>
        <RetryState icon={MessageCircle} title={t('messages:detailFailed')} onRetry={retry} />
      </Screen>
    );
  }
  if (!record.data || !lines) {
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
  return (
    <Screen {...frame} scroll={false} padded={false} footer={footer}>
      {head}
      <Divider />
      {lines.length > 0 || opening ? (
        <MessageLog lines={lines} history={history} opening={opening} ways={ways} />
      ) : (
        <View className="flex-1 items-center justify-center">
          <Text className="text-app-text-muted">{t('messages:none')}</Text>
        </View>
      )}
    </Screen>
  );
}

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
