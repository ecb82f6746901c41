import { useTranslation } from '@/core/format/translation';
import { EmptyState, type EmptyStateProps } from '@/ui/lists/EmptyState';

type Props = Pick<EmptyStateProps, 'icon' | 'title'> & { onRetry?: () => void };

/** Shown instead of content that couldn't be loaded. */
export function RetryState({ icon, title, onRetry }: Props) {
  const { t } = useTranslation();
  return <EmptyState icon={icon} title={title} mood="sad" actionLabel={t('retry')} onAction={onRetry} />;
}
