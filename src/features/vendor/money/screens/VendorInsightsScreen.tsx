import ChartColumn from 'lucide-react-native/icons/chart-column';
import Package from 'lucide-react-native/icons/package';
import Receipt from 'lucide-react-native/icons/receipt';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import TrendingDown from 'lucide-react-native/icons/trending-down';
import TrendingUp from 'lucide-react-native/icons/trending-up';
import Trophy from 'lucide-react-native/icons/trophy';

import type { VendorInsights } from '@/api/types/vendorInsights';
import { useReadVendorInsights } from '@/api/vendor-money/vendor-money';
import { formatMoney } from '@/core/format/money';
import { formatNumber } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { INK } from '@/design/tokens/tones';
import { VStack } from '@/design/VStack';
import { usePeriod } from '@/features/vendor/money/model/usePeriod';
import { Curve } from '@/features/vendor/money/parts/Curve';
import { Seller } from '@/features/vendor/money/parts/Seller';
import {
  INSIGHT_PERIODS,
  type InsightPeriod,
  insightTrend,
  insightWindow,
} from '@/features/vendor/money/rules/insights';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Card } from '@/ui/blocks/Card';
import { FitText } from '@/ui/blocks/FitText';
import { Section } from '@/ui/blocks/Section';
import { StatGrid } from '@/ui/blocks/StatGrid';
import { StatTile } from '@/ui/blocks/StatTile';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { EmptyState } from '@/ui/lists/EmptyState';
import { RecordBody } from '@/ui/lists/RecordBody';

export function VendorInsightsScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const { period, window, choose } = usePeriod<InsightPeriod>('week', insightWindow);
  const read = useReadVendorInsights(window);
  const segments = INSIGHT_PERIODS.map((key) => ({ key, label: t(`vendor:insights.period.${key}`) }));

  return (
    <Screen
      {...place}
      title={t('vendor:insights.title')}
      measure="reading"
      subHeader={<SegmentedControl segments={segments} active={period} onSelect={choose} />}
    >
      <RecordBody read={read} icon={ChartColumn} failed={t('vendor:insights.failed')}>
        {(insights) => (
          <VStack className="gap-lg">
            <Figures insights={insights} />
            <Sales insights={insights} period={period} />
          </VStack>
        )}
      </RecordBody>
    </Screen>
  );
}

function Figures({ insights }: { insights: VendorInsights }) {
  const { t } = useTranslation();
  const money = (amount: string) => formatMoney(amount, insights.currency);
  return (
    <>
      <Card className="gap-xs">
        <Text size="label" className="text-app-text-muted">
          {t('vendor:insights.sales')}
        </Text>
        <FitText size="display" className="tabular-nums">
          {money(insights.sales)}
        </FitText>
        <Change insights={insights} />
        <Caption>{t('vendor:insights.net', { amount: money(insights.net) })}</Caption>
      </Card>
      <StatGrid>
        <StatTile
          size="sm"
          icon={ShoppingBag}
          label={t('vendor:insights.orders')}
          value={formatNumber(insights.orders)}
        />
        <StatTile
          size="sm"
          icon={Receipt}
          label={t('vendor:insights.averageTicket')}
          value={money(insights.average_ticket)}
        />
        <StatTile size="sm" icon={Package} label={t('vendor:insights.units')} value={formatNumber(insights.units)} />
      </StatGrid>
    </>
  );
}

function Change({ insights }: { insights: VendorInsights }) {
  const { t } = useTranslation();
  const colors = useAppColors();
  const { text, rising } = insightTrend(t, insights.change_pct);
  if (rising === null) return <Caption>{text}</Caption>;

  const Icon = rising ? TrendingUp : TrendingDown;
  const tone = rising ? 'success' : 'danger';
  return (
    <HStack className="items-center gap-xs">
      <Icon size={glyph.md} color={colors[tone]} />
      <Text size="label" className={`shrink ${INK[tone]}`}>
        {text}
      </Text>
    </HStack>
  );
}

function Sales({ insights, period }: { insights: VendorInsights; period: InsightPeriod }) {
  const { t } = useTranslation();
  if (!insights.orders)
    return (
      <EmptyState icon={ChartColumn} title={t('vendor:insights.empty')} description={t('vendor:insights.emptyHint')} />
    );
  return (
    <VStack className="gap-xl">
      <Curve insights={insights} period={period} />
      <Section icon={Trophy} title={t('vendor:insights.bestSellers')} caption={t('vendor:insights.bestSellersHint')}>
        <VStack className="gap-md">
          {insights.best_sellers.map((row, index) => (
            <Seller key={row.product_id} row={row} index={index} currency={insights.currency} />
          ))}
        </VStack>
      </Section>
    </VStack>
  );
}
