import { View } from 'react-native';

import type { VendorInsights } from '@/api/types/vendorInsights';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { frame, spacing } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import {
  barName,
  barShares,
  bestBar,
  bestBarNote,
  insightAxisLabel,
  type InsightPeriod,
  labelled,
} from '@/features/vendor/money/rules/insights';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';

/** The lowest bar, as a share of the height, so that a day without sales is visible. */
const STUB = 0.02;

/** Sales by day or by month, as bars. */
export function Curve({ insights, period }: { insights: VendorInsights; period: InsightPeriod }) {
  const { t } = useTranslation();
  const { buckets, currency } = insights;
  const monthly = insights.granularity === 'month';
  const shares = barShares(buckets.map(({ sales }) => sales));
  const best = bestBar(buckets);
  const note = bestBarNote(t, buckets, monthly, currency);
  const spaced = { gap: period === 'month' ? spacing.xs / 2 : spacing.xs };

  return (
    <Card className="gap-md">
      <CardTitle>{t(monthly ? 'vendor:insights.curveMonth' : 'vendor:insights.curveDay')}</CardTitle>
      <VStack className="gap-xs">
        <HStack className="h-frame-chart items-end" style={spaced}>
          {buckets.map((bucket, index) => (
            <View
              key={bucket.start}
              accessible
              role="img"
              aria-label={joined(barName(bucket.start, monthly), formatMoney(bucket.sales, currency))}
              className={`flex-1 rounded-t-sm ${bucket === best ? 'bg-app-primary' : 'bg-app-primary-soft'}`}
              style={{ height: Math.max(shares[index] ?? 0, STUB) * frame.chart }}
            />
          ))}
        </HStack>
        <HStack aria-hidden style={spaced}>
          {buckets.map(({ start }, index) => (
            <View key={start} className="min-w-0 flex-1 items-center">
              {labelled(index, buckets.length) && <AxisLabel text={insightAxisLabel(start, period)} />}
            </View>
          ))}
        </HStack>
      </VStack>
      {note && <Text size="label">{note}</Text>}
    </Card>
  );
}

/** The label is wider than its bar and covers the empty places beside it. */
const AxisLabel = ({ text }: { text: string }) => (
  <View className="w-badge-hero">
    <Text size="caption" className="text-center text-app-text-muted">
      {text}
    </Text>
  </View>
);
