import type { SettlementSummary } from '@/api/types/settlementSummary';
import { formatDate, instantDay } from '@/core/format/dates';
import type { Translate } from '@/core/format/translation';
import { fileExtension } from '@/core/mime';

type Dated = Pick<SettlementSummary, 'period_start' | 'period_end'>;

export const EARNING_PERIODS = ['week', 'month'] as const;

/** Its first and its last day: the midnight at which it ends belongs to the next period. */
export const settlementPeriod = (t: Translate, { period_start, period_end }: Dated) =>
  t('settlements:period', { from: formatDate(period_start), to: formatDate(new Date(Date.parse(period_end) - 1)) });

export const receiptFileName = (t: Translate, { period_start, period_end }: Dated, mime: string) =>
  t('settlements:detail.receiptFile', {
    from: instantDay(period_start),
    to: instantDay(period_end),
    extension: fileExtension(mime),
  });
