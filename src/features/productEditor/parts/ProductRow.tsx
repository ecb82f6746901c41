import type { ReactNode } from 'react';

import type { VendorProduct } from '@/api/types/vendorProduct';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { Caption } from '@/design/Caption';
import { ListRow } from '@/design/rows/ListRow';
import { VStack } from '@/design/VStack';
import { stockOf } from '@/features/productEditor/rules/products';
import { ProductCover } from '@/ui/pictures/ProductCover';

type Props = {
  /** Selects the texts: stores read "opciones", staff read "variantes". */
  whose: 'vendor' | 'admin';
  product: VendorProduct;
  /** Under its facts. */
  badge?: ReactNode;
  trailing?: ReactNode;
  onPress?: () => void;
  last?: boolean;
};

/** A product in a store's or the staff's list. */
export function ProductRow({ whose, product, badge, ...row }: Props) {
  const { t } = useTranslation();
  const facts = joined(
    product.category_name,
    unbroken(t(`${whose}:products.variantsCount`, { count: product.variants.length })),
    unbroken(t(`${whose}:products.stockLine`, { count: stockOf(product) })),
  );
  return (
    <ListRow
      {...row}
      dense
      crowded
      title={product.name}
      leading={<ProductCover url={product.images[0] ?? null} />}
      subtitle={
        <VStack className="gap-xs">
          <Caption shrink>{facts}</Caption>
          {badge}
        </VStack>
      }
    />
  );
}

/** Keeps a number and its noun on one line. */
const unbroken = (text: string) => text.replace(' ', '\u00a0');
