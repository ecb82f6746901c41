import Trophy from 'lucide-react-native/icons/trophy';
import { View } from 'react-native';

import type { VendorBestSeller } from '@/api/types/vendorBestSeller';
import { formatNumber, formatPercent } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { BADGE_SQUARE } from '@/design/tokens/boxes';
import { VStack } from '@/design/VStack';
import { Card } from '@/ui/blocks/Card';
import { ProgressBar } from '@/ui/blocks/ProgressBar';
import { Money } from '@/ui/summary/Money';

type Props = {
  row: VendorBestSeller;
  /** From 0. */
  index: number;
  currency: string;
};

export function Seller({ row, index, currency }: Props) {
  const { t } = useTranslation();
  const first = index === 0;
  const share = t('vendor:insights.share', { share: formatPercent(row.share_pct) });
  return (
    <Card className={`gap-sm ${first ? 'border-app-promo bg-app-promo/10' : ''}`}>
      <HStack className="items-center gap-md">
        {first ? (
          <ToneIcon icon={Trophy} tone="promo" size="md" />
        ) : (
          <View className={`items-center justify-center rounded-full bg-app-surface-variant ${BADGE_SQUARE.md}`}>
            <Text size="label">{formatNumber(index + 1)}</Text>
          </View>
        )}
        <VStack className="min-w-0 flex-1">
          <Text size="item" numberOfLines={1}>
            {row.name}
          </Text>
          <Caption>{t('vendor:insights.unitsCount', { count: row.units })}</Caption>
        </VStack>
        <Money size="small" amount={row.sales} currency={currency} />
      </HStack>
      <ProgressBar value={Number(row.share_pct)} tone={first ? 'promo' : 'primary'} label={share} />
      <Caption>{share}</Caption>
    </Card>
  );
}
