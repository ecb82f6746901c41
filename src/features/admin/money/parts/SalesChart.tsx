import type { SalesDay } from '@/api/types/salesDay';
import { formatDayMonth } from '@/core/format/dates';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { SOLID } from '@/design/tokens/tones';
import { type ChartColumn, ChartLegend, ColumnChart, SWATCH } from '@/features/admin/boards/parts/ColumnChart';
import { chartTop } from '@/features/admin/boards/rules/salesToday';
import { dayIncome } from '@/features/admin/money/rules/salesReport';
import { Card } from '@/ui/blocks/Card';

/** A bar for each day's sales, own and affiliates' stacked, and a line for the marketplace's income. */
export function SalesChart({ days, currency }: { days: SalesDay[]; currency: string }) {
  const { t } = useTranslation();
  const own = { label: t('admin:reports.legend.own'), swatch: `${SWATCH.bar} ${SOLID.primary}` };
  const affiliates = { label: t('admin:reports.legend.affiliates'), swatch: `${SWATCH.bar} ${SOLID.warning}` };
  const income = { label: t('admin:reports.legend.income'), swatch: `${SWATCH.line} ${SOLID.success}` };

  const columns = days.map((day): ChartColumn => ({
    key: day.day,
    label: formatDayMonth(day.day),
    stack: [
      { value: Number(day.own_sales), fill: SOLID.primary },
      { value: Number(day.affiliate_sales), fill: SOLID.warning },
    ],
    line: dayIncome(day),
    readings: [
      { ...own, value: formatMoney(day.own_sales, currency) },
      { ...affiliates, value: formatMoney(day.affiliate_sales, currency) },
      { ...income, value: formatMoney(dayIncome(day), currency) },
    ],
  }));

  return (
    <Card className="gap-md">
      <ChartLegend entries={[own, affiliates, income]} />
      <ColumnChart columns={columns} top={chartTop(days.map(({ sales }) => Number(sales)))} lineFill={SOLID.success} />
    </Card>
  );
}
