import { useWindowDimensions, View } from 'react-native';

import { TagPoint } from '@/design/brand/TagPoint';
import { HStack } from '@/design/HStack';
import { useAppColors } from '@/design/theme/useAppColors';
import { DEAL } from '@/design/tokens/paints';
import { badgeSize } from '@/design/tokens/scales';
import { ON_SOLID } from '@/design/tokens/tones';
import { PriceTag } from '@/features/productTags/parts/PriceTag';

/** An offer's price, drawn as a price tag. */
export function SalePriceTag({ amount, currency }: { amount: string | number; currency: string }) {
  const color = useAppColors()[DEAL.color];
  const height = badgeSize.sm * useWindowDimensions().fontScale;
  return (
    <HStack className="self-start">
      <TagPoint height={height} color={color} />
      <View className={`-ml-px justify-center rounded-r-md pr-sm pl-xs ${DEAL.fill}`} style={{ height }}>
        <PriceTag amount={amount} currency={currency} className={ON_SOLID} />
      </View>
    </HStack>
  );
}
