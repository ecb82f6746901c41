import { useEffect, useState } from 'react';

import { useLive } from '@/design/useLive';
import { sleepUntil } from '@/features/merch/model/sleepUntil';
import { countdown, COUNTDOWN_WINDOW, momentOf } from '@/features/merch/rules/offerClocks';

const SECOND = 1000;

/** Ticks within `window` milliseconds of the end, on each whole second, as long as somebody can see it. */
export function useCountdown(endsAt: string | null | undefined, window = COUNTDOWN_WINDOW) {
  const [now, setNow] = useState(() => Date.now());
  const live = useLive();
  const end = momentOf(endsAt);
  const opens = end - window;
  const ticking = end > now && opens <= now;

  useEffect(() => {
    if (!live || !(end > now)) return;
    const look = () => setNow(Date.now());
    if (opens > now) return sleepUntil(opens, look);
    const timer = setTimeout(look, SECOND - (Date.now() % SECOND));
    return () => clearTimeout(timer);
  }, [live, end, opens, now]);

  return { ticking, left: ticking ? countdown(endsAt, now) : null };
}
