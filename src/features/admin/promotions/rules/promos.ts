import type { Challenge } from '@/api/types/challenge';
import type { PromoState } from '@/api/types/promoState';
import type { WheelSlice } from '@/api/types/wheelSlice';
import { formatDate } from '@/core/format/dates';
import { formatMoney } from '@/core/format/money';
import { formatPercent } from '@/core/format/numbers';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';

/** The fields that every kind of promotion has. */
export type Promo = { active: boolean; state: PromoState; starts_at: string; ends_at: string | null };

export type WonPrize = { deliverable_at: string; delivered_at: string | null };

/** `open` is the text for a promotion without an end date. */
export const promoDates = (t: Translate, { starts_at, ends_at }: Promo, open: string) =>
  ends_at
    ? t('admin:promos.list.dates', { from: formatDate(starts_at), until: formatDate(ends_at) })
    : joined(t('admin:promos.list.since', { from: formatDate(starts_at) }), open);

export const promoMinimum = (t: Translate, { min_order, currency }: { min_order: string; currency: string }) =>
  t('admin:promos.list.minimum', { amount: formatMoney(min_order, currency) });

export const promoEndable = ({ active, state }: Promo) => active && state !== 'ended';

export const prizesWon = ({ prizes, left }: { prizes: number; left: number }) => prizes - left;

export const challengeWon = (t: Translate, { prizes, awarded }: Challenge) =>
  prizes === null
    ? t('admin:promos.challenges.wonOpen', { count: awarded })
    : t('admin:promos.list.won', { won: awarded, prizes });

/** A prize is on hold as long as its order can still be returned. */
export function prizeStage({ deliverable_at, delivered_at }: WonPrize, now: number) {
  if (delivered_at) return 'delivered';
  return Date.parse(deliverable_at) > now ? 'held' : 'due';
}

export const sliceOdds = (t: Translate, { weight, chance_pct }: WheelSlice) =>
  weight > 0 ? t('admin:promos.wheel.chance', { chance: formatPercent(chance_pct) }) : t('admin:promos.wheel.never');
