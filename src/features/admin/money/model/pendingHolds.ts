import type { PendingStore } from '@/api/types/pendingStore';
import type { Translate } from '@/core/format/translation';
import { holdBadge, type ToneBadge } from '@/ui/model/badges';

/** What keeps orders of a store from being paid, and how many. */
export function pendingHolds(
  t: Translate,
  store: Pick<PendingStore, 'uninvoiced_count' | 'claimed_count'>,
): ToneBadge[] {
  const holds = [
    ['invoice', 'settlements:admin.uninvoicedCount', store.uninvoiced_count],
    ['claim', 'settlements:admin.claimedCount', store.claimed_count],
  ] as const;
  return holds.flatMap(([hold, text, count]) =>
    count > 0 ? { ...holdBadge(t, hold), label: t(text, { count }) } : [],
  );
}
