import { useEffect } from 'react';

import { momentOf } from '@/core/format/dates';
import { sleepUntil } from '@/design/live/sleepUntil';
import { useLive } from '@/design/live/useLive';
import { useNow } from '@/design/live/useNow';
import { countdown, COUNTDOWN_WINDOW } from '@/features/productTags/rules/offerClocks';

const SECOND = 1000;

/** Counts down the last `window` milliseconds, each whole second, while the component is visible. */
export function useCountdown(endsAt: string | null | undefined, window = COUNTDOWN_WINDOW) {
  const { now, update } = useNow();
  const live = useLive();
  const end = momentOf(endsAt);
  const opens = end - window;
  const ticking = end > now && opens <= now;

  useEffect(() => {
    if (!live || !(end > now)) return;
    if (opens > now) return sleepUntil(opens, update);
    const timer = setTimeout(update, SECOND - (Date.now() % SECOND));
    return () => clearTimeout(timer);
  }, [live, end, opens, now, update]);

  return { ticking, left: ticking ? countdown(endsAt, now) : null };
}
