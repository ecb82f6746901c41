import { momentOf } from '@/core/format/dates';
import { useClockAt } from '@/design/live/useClockAt';
import { COUNTDOWN_WINDOW } from '@/features/productTags/rules/offerClocks';

/** Whether a countdown ticks now, for whoever doesn't show its figures. */
export function useCountsDown(endsAt: string | null | undefined, window = COUNTDOWN_WINDOW) {
  const end = momentOf(endsAt);
  const opening = isNaN(end) ? null : new Date(end - window).toISOString();
  const now = useClockAt([opening, endsAt]);
  return end > now && end - now <= window;
}
