import type { queriesUnder } from '@/core/server/queriesUnder';
import type { History } from '@/features/messaging/model/useHistory';
import { useChange } from '@/ui/model/useChange';

/** Marks a thread as needing no answer. If a new message has arrived meanwhile, that is shown instead, as it may need one. */
export function useSettling(
  { hasNothingNew }: History,
  settle: () => Promise<unknown>,
  invalidates: ReturnType<typeof queriesUnder>,
) {
  const change = useChange(invalidates);
  return () => change({ send: async () => (await hasNothingNew()) && settle() });
}
