import { momentOf } from '@/core/format/dates';
import { useClockAt } from '@/design/live/useClockAt';
import { COUNTDOWN_WINDOW } from '@/features/productTags/rules/offerClocks';

/** Whether the offer is in its last `window` milliseconds. Unlike `useCountdown`, this doesn't render every second. */
export function useCountsDown(endsAt: string | null | undefined, window = COUNTDOWN_WINDOW) {
  const end = momentOf(endsAt);
  const opening = isNaN(end) ? null : new Date(end - window).toISOString();
  const now = useClockAt([opening, endsAt]);
  return end > now && end - now <= window;
}
