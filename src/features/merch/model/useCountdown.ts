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
    const nextSecond = (Math.floor(Date.now() / SECOND) + 1) * SECOND;
    return sleepUntil(opens > now ? opens : nextSecond, () => setNow(Date.now()));
  }, [live, end, opens, now]);

  return { ticking, left: ticking ? countdown(endsAt, now) : null };
}
