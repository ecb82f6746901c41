import type { ReactNode } from 'react';
import { View } from 'react-native';

import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { Text } from '@/design/Text';
import { type OfferLine, struckPrice } from '@/features/productEditor/rules/offers';
import { SalePrice } from '@/features/productTags/parts/SalePrice';

type Props = {
  row: OfferLine;
  /** Beside the variant's name. */
  badge?: ReactNode;
  /** The buttons for its price. */
  children: ReactNode;
  last?: boolean;
};

export function OfferRow({ row: { product, variant }, badge, children, last }: Props) {
  const struck = struckPrice(variant);
  return (
    <View className={last ? '' : 'border-b border-app-border'}>
      <ListRow
        last
        title={product.name}
        subtitle={
          <HStack className="flex-wrap items-center gap-x-sm gap-y-xs">
            <Text size="caption" numberOfLines={1} className="max-w-full text-app-text-muted">
              {variant.name}
            </Text>
            {badge}
          </HStack>
        }
        meta={<SalePrice was align="end" amount={variant.price} compareAt={struck} currency={variant.currency} />}
      />
      {children && <HStack className="-mt-xs flex-wrap items-center gap-x-xs gap-y-sm px-lg pb-md">{children}</HStack>}
    </View>
  );
}
