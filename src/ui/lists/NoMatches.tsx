import SearchX from 'lucide-react-native/icons/search-x';

import { useTranslation } from '@/core/format/translation';
import { EmptyState } from '@/ui/lists/EmptyState';

type Props = {
  query?: string;
  /** Shown if there is no search text. */
  description?: string;
  onClear?: () => void;
};

/** Shown if no item matches the search or the filters. */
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
