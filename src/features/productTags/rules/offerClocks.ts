import { A_DAY, momentOf } from '@/core/format/dates';
import { formatNumber } from '@/core/format/numbers';
import type { Translate } from '@/core/format/translation';

type Instant = string | null | undefined;

/** How long before its end an offer counts down, in milliseconds: on product cards, and on the product page. */
export const COUNTDOWN_WINDOW = A_DAY;
export const OFFER_CLOCK_WINDOW = 7 * A_DAY;

/** Texts of at least two digits. The hours may exceed 24. */
export type CountdownLeft = { hours: string; minutes: string; seconds: string };

/** Null after the end. */
export function countdown(endsAt: Instant, now: number): CountdownLeft | null {
  const left = momentOf(endsAt) - now;
  if (!(left > 0)) return null;
  return {
    hours: padded(left / 3_600_000),
    minutes: padded((left / 60_000) % 60),
    seconds: padded((left / 1000) % 60),
  };
}

export function withDays({ hours, ...rest }: CountdownLeft) {
  return { ...rest, days: Math.floor(Number(hours) / 24), hours: padded(Number(hours) % 24) };
}

function offerClock(t: Translate, left: CountdownLeft) {
  const { days, ...rest } = withDays(left);
  return days ? t('home:dealClockDays', { ...rest, days: formatNumber(days) }) : t('home:dealClock', rest);
}

/** "Ends in …", or only the time on a dense card. */
export const dealClockLabel = (t: Translate, left: CountdownLeft, dense: boolean) =>
  dense ? offerClock(t, left) : t('home:dealEndsIn', { clock: offerClock(t, left) });

const padded = (amount: number) => String(Math.floor(amount)).padStart(2, '0');
