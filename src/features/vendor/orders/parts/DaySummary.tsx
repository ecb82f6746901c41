import { useReadVendorDay } from '@/api/vendor-store/vendor-store';
import { formatDeduction, formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryLine } from '@/ui/summary/SummaryLine';

export function DaySummary() {
  const { t } = useTranslation();
  const { data: day } = useReadVendorDay();
  if (!day) return null;
  return (
    <SummaryCard title={t('vendor:day.title')}>
      <SummaryLine label={t('vendor:day.sales')} value={formatMoney(day.sales, day.currency)} />
      <SummaryLine
        tone="danger"
        label={t('vendor:day.commission')}
        value={formatDeduction(day.commission, day.currency)}
      />
      <SummaryLine total label={t('vendor:day.net')} value={formatMoney(day.net, day.currency)} />
      <Caption>{t('vendor:day.orders', { count: day.orders })}</Caption>
    </SummaryCard>
  );
}
