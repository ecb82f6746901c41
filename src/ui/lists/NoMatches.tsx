import SearchX from 'lucide-react-native/icons/search-x';

import { useTranslation } from '@/core/format/translation';
import { EmptyState } from '@/ui/lists/EmptyState';

type Props = {
  query?: string;
  /** Said when nothing was searched for. */
  description?: string;
  onClear?: () => void;
};

/** Nothing fits what a list is narrowed to. */
export function NoMatches({ query = '', description, onClear }: Props) {
  const { t } = useTranslation();
  const sought = query.trim();
  return (
    <EmptyState
      icon={SearchX}
      mood="thinking"
      title={t('noMatches')}
      description={sought ? t('noMatchesFor', { query: sought }) : description}
      actionLabel={t('clearFilters')}
      onAction={onClear}
    />
  );
}
