import { useQueryClient } from '@tanstack/react-query';

import { movedByAnApplication } from '@/features/vendor/application/rules/application';
import { useToast } from '@/ui/model/ToastHost';

/** Tells of a change to a store, and reads again all that it moves. */
export function useVendorRefresh() {
  const cache = useQueryClient();
  const { notify } = useToast();
  return (text: string) => {
    notify({ text, tone: 'success' });
    return cache.invalidateQueries({ predicate: movedByAnApplication });
  };
}
