import Trophy from 'lucide-react-native/icons/trophy';
import { View } from 'react-native';

import type { BestSellerLine } from '@/api/types/bestSellerLine';
import type { BestSellers } from '@/api/types/bestSellers';
import { formatMoney } from '@/core/format/money';
import { formatNumber, formatPercent } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { Caption } from '@/design/Caption';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { BADGE_SQUARE } from '@/design/tokens/boxes';
import { INK, SOFT } from '@/design/tokens/tones';
import { VStack } from '@/design/VStack';
import { Tiles } from '@/features/admin/boards/parts/Tiles';
import { BestSellersChart } from '@/features/admin/money/parts/BestSellersChart';
import { chartedSellers, onPodium, SELLER_MEASURES, type SellerMeasure } from '@/features/admin/money/rules/ranking';
import { Section } from '@/ui/blocks/Section';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { EmptyState } from '@/ui/lists/EmptyState';

type Props = { ranking: BestSellers; measure: SellerMeasure; onMeasure: (measure: SellerMeasure) => void };

export function Ranking({ ranking, measure, onMeasure }: Props) {
  const { t } = useTranslation();
  const { products, currency } = ranking;
  const charted = chartedSellers(products);
  const stats = [
    ['units', formatNumber(ranking.units)],
    ['sales', formatMoney(ranking.sales, currency)],
    ['products', formatNumber(products.length)],
  ] as const;

  return (
    <VStack className="gap-xl">
      <Tiles
        tiles={stats.map(([stat, value]) => ({
          value,
          label: t(`admin:bestSellers.stats.${stat}`),
          caption: t(`admin:bestSellers.stats.${stat}Hint`),
        }))}
      />
      {products.length ? (
        <>
          <Section title={t('admin:bestSellers.chartTitle', { count: charted.length })}>
            <SegmentedControl
              segments={SELLER_MEASURES.map((key) => ({ key, label: t(`admin:bestSellers.measure.${key}`) }))}
              active={measure}
              onSelect={onMeasure}
            />
            <BestSellersChart products={charted} measure={measure} currency={currency} />
          </Section>
          <Section title={t('admin:bestSellers.tableTitle')}>
            <RowGroup>
              {products.map((row, at) => (
                <SellerRow key={row.product_id} row={row} place={at + 1} currency={currency} />
              ))}
            </RowGroup>
          </Section>
        </>
      ) : (
        <EmptyState icon={Trophy} title={t('admin:bestSellers.empty')} />
      )}
      <Caption>{t('admin:bestSellers.hint', { zone: ranking.timezone })}</Caption>
    </VStack>
  );
}

type RowProps = { row: BestSellerLine; place: number; currency: string; last?: boolean };

function SellerRow({ row, place, currency, last }: RowProps) {
  const { t } = useTranslation();
  const share = t('admin:bestSellers.shareValue', { share: formatPercent(row.share_pct) });
  return (
    <ListRow
      last={last}
      leading={<Rank place={place} />}
      title={row.name}
      subtitle={joined(row.store, row.category)}
      amount={t('admin:bestSellers.unitsValue', { count: row.units })}
      // Two lines, or a phone has no room for the name.
      amountCaption={`${formatMoney(row.sales, currency)}\n${share}`}
    />
  );
}

function Rank({ place }: { place: number }) {
  const tone = onPodium(place) ? 'warning' : 'neutral';
  return (
    <View className={`items-center justify-center rounded-full ${BADGE_SQUARE.lg} ${SOFT[tone]}`}>
      <Text size="itemStrong" className={`tabular-nums ${INK[tone]}`}>
        {formatNumber(place)}
      </Text>
    </View>
  );
}
