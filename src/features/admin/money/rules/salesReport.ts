import type { SalesDay } from '@/api/types/salesDay';
import { instantDay } from '@/core/format/dates';
import type { Translate } from '@/core/format/translation';
import type { InstantWindow } from '@/core/listFilters';

/** Without membership fees, which the report doesn't have by day. */
export const dayIncome = ({ margin, commission }: Pick<SalesDay, 'margin' | 'commission'>) =>
  Number(margin) + Number(commission);

export const salesSheetName = (t: Translate, { since, until }: InstantWindow) =>
  t('admin:reports.sheetFile', { since: instantDay(since), until: instantDay(until) });
