import type { BestSellerLine } from '@/api/types/bestSellerLine';
import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { chartTop } from '@/features/admin/boards/rules/salesToday';
import { rankSellers, sellerFigure, sellerFigureLabel, type SellerMeasure } from '@/features/admin/money/rules/ranking';
import { Card } from '@/ui/blocks/Card';
import { ProgressBar } from '@/ui/blocks/ProgressBar';

type Props = { products: BestSellerLine[]; measure: SellerMeasure; currency: string };

export function BestSellersChart({ products, measure, currency }: Props) {
  const { t } = useTranslation();
  const bars = rankSellers(products, measure).map((one) => ({ ...one, figure: sellerFigure(one, measure) }));
  const top = chartTop(bars.map(({ figure }) => figure));
  return (
    <Card className="gap-md">
      {bars.map(({ product_id, name, figure }) => (
        <VStack key={product_id} className="gap-xs">
          <HStack className="items-baseline gap-md">
            <Text size="label" numberOfLines={1} className="min-w-0 flex-1">
              {name}
            </Text>
            <Text size="caption" className="text-app-text-muted tabular-nums">
              {sellerFigureLabel(t, figure, measure, currency)}
            </Text>
          </HStack>
          <ProgressBar size="md" label={name} value={figure} max={top} />
        </VStack>
      ))}
    </Card>
  );
}
