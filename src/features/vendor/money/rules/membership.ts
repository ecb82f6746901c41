import type { MembershipCharge } from '@/api/types/membershipCharge';
import type { StoreMembership } from '@/api/types/storeMembership';
import { A_DAY, daysUntil, formatDate } from '@/core/format/dates';
import { formatPercent } from '@/core/format/numbers';
import type { Translate } from '@/core/format/translation';
import { queriesUnder } from '@/core/server/queriesUnder';
import type { MembershipStage } from '@/features/vendor/money/rules/membershipStage';

const RECENT = 3;

export const membershipQueries = queriesUnder('/api/vendor/membership');

export const dateOrNothing = (moment: string | null) => (moment ? formatDate(moment) : '');

/** Whether the paid period is over. */
export const isOverdue = (stage: MembershipStage) => stage === 'grace' || stage === 'suspended';

/** The store's margin in words, to follow "margen". */
export const marginWords = (t: Translate, percent: string | null) =>
  percent === null ? t('membership:margin.categories') : t('membership:margin.own', { rate: formatPercent(percent) });

/** A store's membership in one line, for staff. */
export function membershipStanding(t: Translate, stage: MembershipStage, membership: StoreMembership) {
  switch (stage) {
    case 'offer':
      return t('membership:admin.none', { margin: marginWords(t, membership.default_margin_pct) });
    case 'grace':
      return t('membership:admin.graceUntil', { date: dateOrNothing(membership.grace_until) });
    case 'leaving':
      return t('membership:admin.endsOn', { date: dateOrNothing(membership.cancels_at) });
    case 'suspended':
      return t('membership:suspended.title');
    default:
      return t('membership:admin.until', { date: dateOrNothing(membership.current_period_end) });
  }
}

/** The days that a payment made now would cover. */
export const nextPeriod = ({ next_period_start, next_period_end }: StoreMembership) => ({
  from: formatDate(next_period_start),
  to: formatDate(next_period_end),
});

export const chargePeriod = (t: Translate, { period_start, period_end }: MembershipCharge) =>
  t('membership:history.period', { from: formatDate(period_start), to: formatDate(period_end) });

export function chargeCaption(t: Translate, { courtesy, document, invoice_number }: MembershipCharge) {
  if (courtesy) return t('membership:courtesy');
  const number = document?.number ?? invoice_number;
  return number ? t('membership:invoiced', { number }) : null;
}

export const recentCharges = (t: Translate, charges: readonly MembershipCharge[]) =>
  charges.slice(0, RECENT).map((charge) => ({ charge, period: chargePeriod(t, charge) }));

/** Whether the store has paid since the earlier record was read. Free periods don't count. */
export function paidSince(earlier: StoreMembership, later: StoreMembership) {
  const known = earlier.charges.filter(isPaidFee).map((charge) => charge.membership_payment_id);
  return later.charges.some((charge) => isPaidFee(charge) && !known.includes(charge.membership_payment_id));
}

/** What the staff can do about a fee's invoice; `invoicing` is absent until the configuration has come. */
export function feeInvoiceStep(charge: MembershipCharge, invoicing: boolean | undefined) {
  if (charge.document) return 'voucher';
  if (!isPaidFee(charge) || charge.invoice_number || invoicing === undefined) return null;
  return invoicing ? 'issue' : 'write';
}

/** On the calendar: what ends later today has none left. */
export const daysLeft = (end: string | null, now: number) => (end ? Math.max(0, daysUntil(end, new Date(now))) : 0);

/** From 0 to 1, by the hours that remain. */
export function periodLeft(end: string | null, days: number, now: number) {
  if (!end || days <= 0) return 0;
  return Math.min(1, Math.max(0, (Date.parse(end) - now) / (days * A_DAY)));
}

/** The day on which the period ended and the next one both count as the first. */
export const graceDay = (periodEnd: string | null, graceDays: number, now: number) =>
  periodEnd ? Math.min(graceDays, Math.max(1, -daysUntil(periodEnd, new Date(now)))) : 0;

const isPaidFee = ({ status, courtesy }: MembershipCharge) => status === 'paid' && !courtesy;
