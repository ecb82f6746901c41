import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';

type Props = { text: string; onRetry: () => unknown; busy?: boolean };

/** Shown above the old content after a failed refetch. */
export function RetryAlert({ text, onRetry, busy }: Props) {
  const { t } = useTranslation();
  return (
    <Alert tone="danger" text={text}>
      <ActionButton size="sm" tone="secondary" label={t('retry')} onPress={onRetry} busy={busy} />
    </Alert>
  );
}
