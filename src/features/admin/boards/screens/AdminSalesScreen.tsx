import Banknote from 'lucide-react-native/icons/banknote';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import CreditCard from 'lucide-react-native/icons/credit-card';
import Store from 'lucide-react-native/icons/store';
import { View } from 'react-native';

import { useReadAdminSalesToday } from '@/api/admin-reports/admin-reports';
import type { PaidWithTotal } from '@/api/types/paidWithTotal';
import type { SalesToday } from '@/api/types/salesToday';
import { formatHourOfDay } from '@/core/format/dates';
import { formatMoney } from '@/core/format/money';
import { formatNumber, formatPercent } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { useExpandedRows } from '@/design/rows/useExpandedRows';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { ChartLegend, ColumnChart, SWATCH } from '@/features/admin/boards/parts/ColumnChart';
import { storeDayRows } from '@/features/admin/boards/parts/storeDayRows';
import { Tiles } from '@/features/admin/boards/parts/Tiles';
import { chartTop, paidShares, paidWithLabel } from '@/features/admin/boards/rules/salesToday';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Card } from '@/ui/blocks/Card';
import { ProgressBar } from '@/ui/blocks/ProgressBar';
import { Section } from '@/ui/blocks/Section';
import { EmptyState } from '@/ui/lists/EmptyState';
import { RecordBody } from '@/ui/lists/RecordBody';
import { Money } from '@/ui/summary/Money';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryLine } from '@/ui/summary/SummaryLine';

/** Today's sales, and how they are split between the marketplace and the stores. */
export function AdminSalesScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const read = useReadAdminSalesToday();
  const unfolded = useExpandedRows();
  const day = read.data;

  return (
    <Screen
      {...place}
      title={t('admin:salesToday.title')}
      subtitle={t('admin:salesToday.caption')}
      measure="reading"
      rows={{ ...storeDayRows(day ?? NO_SALES, unfolded), footer: day && <AfterStores day={day} /> }}
    >
      <RecordBody read={read} icon={ChartColumn} failed={t('admin:salesToday.failed')}>
        {(shown) => <SalesOfTheDay day={shown} />}
      </RecordBody>
    </Screen>
  );
}

const NO_SALES = { stores: [], currency: '' };

type Props = { day: SalesToday };

function SalesOfTheDay({ day }: Props) {
  const { t } = useTranslation();
  const { currency, orders } = day;
  const shares = paidShares(day.paid_with);
  const tile = (name: 'sold' | 'income' | 'owed', amount: string) => ({
    label: t(`admin:salesToday.${name}`),
    value: formatMoney(amount, currency),
    caption: t(`admin:salesToday.${name}Hint`),
  });

  return (
    <>
      <Tiles
        tiles={[
          {
            label: t('admin:salesToday.orders'),
            value: formatNumber(orders),
            caption: t('admin:salesToday.ordersHint', { count: orders }),
          },
          tile('sold', day.sales),
          tile('income', day.income),
          tile('owed', day.owed_to_stores),
        ]}
      />
      <Section title={t('admin:salesToday.climb')}>
        {orders ? (
          <TodayChart day={day} />
        ) : (
          <EmptyState size="inline" icon={ChartColumn} title={t('admin:salesToday.empty')} />
        )}
        <Caption>{t('admin:salesToday.climbHint', { zone: day.timezone })}</Caption>
      </Section>
      <Section title={t('admin:salesToday.paidWith')}>
        {day.paid_with.map((row, at) => (
          <PaymentCard key={row.method} row={row} share={shares[at] ?? 0} currency={currency} />
        ))}
        <Caption>{t('admin:salesToday.paidWithHint')}</Caption>
      </Section>
      <View className="pb-lg">
        <Section title={t('admin:salesToday.stores.title')}>
          {!day.stores.length && <EmptyState size="inline" icon={Store} title={t('admin:salesToday.stores.empty')} />}
        </Section>
      </View>
    </>
  );
}

function AfterStores({ day }: Props) {
  const { t } = useTranslation();
  return (
    <VStack className="gap-xl pt-sm">
      <Caption>{t('admin:salesToday.stores.hint')}</Caption>
      <WhereItComesFrom day={day} />
      <Caption>{t('admin:salesToday.hint')}</Caption>
    </VStack>
  );
}

function TodayChart({ day: { hours, currency } }: Props) {
  const { t } = useTranslation();
  const inHour = { label: t('admin:salesToday.legend.hour'), swatch: `${SWATCH.bar} bg-app-primary` };
  const soFar = { label: t('admin:salesToday.legend.running'), swatch: `${SWATCH.line} bg-app-success` };
  const columns = hours.map(({ hour, sales, running }) => ({
    key: String(hour),
    label: formatHourOfDay(hour),
    stack: [{ value: Number(sales), fill: 'bg-app-primary' }],
    line: Number(running),
    readings: [
      { ...inHour, value: formatMoney(sales, currency) },
      { ...soFar, value: formatMoney(running, currency) },
    ],
  }));
  return (
    <Card className="gap-md">
      <ChartLegend entries={[inHour, soFar]} />
      <ColumnChart columns={columns} top={chartTop(columns.map(({ line }) => line))} lineFill="bg-app-success" />
    </Card>
  );
}

function PaymentCard({ row, share, currency }: { row: PaidWithTotal; share: number; currency: string }) {
  const { t } = useTranslation();
  const inCash = row.method === 'on_delivery';
  const tone = inCash ? 'success' : 'info';
  const ofAll = t('admin:salesToday.share', { share: formatPercent(share, 0) });
  return (
    <Card className="gap-sm">
      <HStack className="items-center gap-md">
        <ToneIcon size="lg" tone={tone} icon={inCash ? Banknote : CreditCard} />
        <VStack className="min-w-0 flex-1">
          <Text size="label">{paidWithLabel(t, row.method)}</Text>
          <Caption>{t('admin:salesToday.ordersHint', { count: row.orders })}</Caption>
        </VStack>
        <Money size="total" amount={row.amount} currency={currency} />
      </HStack>
      <ProgressBar size="md" tone={tone} value={share} label={ofAll} />
      <Caption>{ofAll}</Caption>
    </Card>
  );
}

function WhereItComesFrom({ day }: Props) {
  const { t } = useTranslation();
  const line = (name: 'own' | 'margin' | 'affiliates' | 'commission' | 'income', amount: string) => ({
    label: t(`admin:salesToday.split.${name}`),
    value: formatMoney(amount, day.currency),
  });
  return (
    <VStack className="gap-sm">
      <SummaryCard title={t('admin:salesToday.split.title')}>
        <SummaryLine {...line('own', day.own_sales)} />
        <SummaryLine {...line('margin', day.margin)} tone="success" />
        <SummaryLine {...line('affiliates', day.affiliate_sales)} />
        <SummaryLine {...line('commission', day.commission)} tone="success" />
        <SummaryLine {...line('income', day.income)} tone="success" total />
      </SummaryCard>
      {day.uncosted_lines > 0 && (
        <Alert tone="warning" fill="soft" text={t('admin:salesToday.split.uncosted', { count: day.uncosted_lines })} />
      )}
    </VStack>
  );
}
