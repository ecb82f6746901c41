import { useQueryClient } from '@tanstack/react-query';

import { movedByASettlement } from '@/features/admin/money/rules/periodClosing';
import { useToast } from '@/ui/model/ToastHost';

/** Tells of a change to a settlement, and reads again all that it moves. */
export function useSettlementRefresh() {
  const cache = useQueryClient();
  const { notify } = useToast();
  return (text: string) => {
    notify({ text, tone: 'success' });
    return cache.invalidateQueries({ predicate: movedByASettlement });
  };
}
