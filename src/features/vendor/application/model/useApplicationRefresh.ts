import { useQueryClient } from '@tanstack/react-query';

import { movedByAnApplication } from '@/features/vendor/application/rules/application';

export function useApplicationRefresh() {
  const cache = useQueryClient();
  return () => cache.invalidateQueries({ predicate: movedByAnApplication });
}
