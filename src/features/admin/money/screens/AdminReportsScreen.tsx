import ChartColumn from 'lucide-react-native/icons/chart-column';
import Download from 'lucide-react-native/icons/download';

import type { SalesReport } from '@/api/types/salesReport';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { VStack } from '@/design/VStack';
import { Tiles } from '@/features/admin/boards/parts/Tiles';
import { useSalesReport } from '@/features/admin/money/model/useSalesReport';
import { IncomeCards } from '@/features/admin/money/parts/IncomeCards';
import { SalesChart } from '@/features/admin/money/parts/SalesChart';
import { EARNING_PERIODS } from '@/features/vendor/money/rules/settlements';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Section } from '@/ui/blocks/Section';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { EmptyState } from '@/ui/lists/EmptyState';
import { RecordBody } from '@/ui/lists/RecordBody';

/** Sales and income of this week or month. */
export function AdminReportsScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const { period, choose, report, sheetFailure, download } = useSalesReport();
  const periods = EARNING_PERIODS.map((key) => ({ key, label: t(`admin:reports.period.${key}`) }));

  return (
    <Screen
      {...place}
      title={t('admin:reports.title')}
      subtitle={t('admin:reports.caption')}
      measure="reading"
      subHeader={<SegmentedControl segments={periods} active={period} onSelect={choose} />}
      failure={sheetFailure}
      actions={
        <ActionButton
          tone="secondary"
          icon={Download}
          label={t('admin:reports.sheet')}
          disabled={!report.data}
          onPress={download}
        />
      }
    >
      <RecordBody read={report} icon={ChartColumn} failed={t('admin:reports.failed')}>
        {(data) => <Report key={period} report={data} />}
      </RecordBody>
    </Screen>
  );
}

function Report({ report }: { report: SalesReport }) {
  const { t } = useTranslation();
  const { currency, orders } = report;
  return (
    <VStack className="gap-xl">
      <Tiles
        tiles={[
          {
            label: t('admin:reports.sales'),
            value: formatMoney(report.sales, currency),
            caption: t('admin:reports.orders', { count: orders }),
          },
          {
            label: t('admin:reports.income'),
            value: formatMoney(report.income, currency),
            caption: t('admin:reports.incomeHint'),
          },
        ]}
      />
      <Section title={t('admin:reports.byDay')}>
        {orders ? (
          <SalesChart days={report.days} currency={currency} />
        ) : (
          <EmptyState icon={ChartColumn} title={t('admin:reports.noDeliveries')} />
        )}
        <Caption>{t('admin:reports.byDayHint', { zone: report.timezone })}</Caption>
      </Section>
      <IncomeCards report={report} />
    </VStack>
  );
}
