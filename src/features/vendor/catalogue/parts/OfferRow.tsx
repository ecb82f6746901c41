import type { ReactNode } from 'react';

import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { SalePrice } from '@/features/merch/parts/SalePrice';
import { type OfferLine, struckPrice } from '@/features/vendor/catalogue/rules/offers';

type Props = {
  row: OfferLine;
  /** Beside the variant's name. */
  badge?: ReactNode;
  /** What can be done with its price. */
  children: ReactNode;
  last?: boolean;
};

export function OfferRow({ row: { product, variant }, badge, children, last }: Props) {
  const struck = struckPrice(variant);
  return (
    <ListRow
      last={last}
      title={product.name}
      subtitle={
        <VStack className="gap-sm">
          <HStack className="flex-wrap items-center gap-x-sm gap-y-xs">
            <Text size="caption" numberOfLines={1} className="max-w-full text-app-text-muted">
              {variant.name}
            </Text>
            {badge}
          </HStack>
          {children && <HStack className="flex-wrap items-center gap-sm">{children}</HStack>}
        </VStack>
      }
      meta={<SalePrice was align="end" amount={variant.price} compareAt={struck} currency={variant.currency} />}
    />
  );
}
