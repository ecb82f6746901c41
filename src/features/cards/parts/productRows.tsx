import { useWindowDimensions, View } from 'react-native';

import type { ProductSummary } from '@/api/types/productSummary';
import { chunkPairs } from '@/core/arrays';
import { LazyMount } from '@/design/rows/LazyMount';
import type { RowsModel } from '@/design/rows/RowList';
import { useDenseCards } from '@/design/rows/useDenseCards';
import { RowKey } from '@/design/rows/useRowKey';
import { VStack } from '@/design/VStack';
import { DealCard } from '@/features/cards/parts/DealCard';
import { LiftRow } from '@/features/cards/parts/LiftRow';
import { type CardProps, LiveProductCard } from '@/features/cards/parts/LiveProductCard';

type Products = readonly ProductSummary[];
type OnOpen = CardProps['onOpen'];
type PairProps = { pair: Products; onOpen?: OnOpen };

const KINDS = { shop: { Card: LiveProductCard, gap: 'gap-md' }, deal: { Card: DealCard, gap: 'gap-sm' } };
/** In a narrower window, prices and buttons don't fit into two cards side by side. */
const TWO_BESIDE_A_RAIL = 360;

/** Rows of two products, for a `RowList`. */
export const shopRows = (products: Products, onOpen?: OnOpen) => pairRows('shop', products, onOpen);
export const dealRows = (products: Products, onOpen?: OnOpen) => pairRows('deal', products, onOpen);

export const ShopPair = (props: PairProps) => <PairRow kind="shop" {...props} />;

export const RowGap = () => <View className="h-lg" />;

/** About the height of a row on a phone. */
const ROW_ROOM = 450;

/** For a short list within a page. */
export function ShopGrid({ products, onOpen }: { products: Products; onOpen?: OnOpen }) {
  return (
    <VStack className="gap-lg">
      {chunkPairs(products).map((pair) => (
        <LazyMount key={keyOfPair(pair)} height={ROW_ROOM}>
          <ShopPair pair={pair} onOpen={onOpen} />
        </LazyMount>
      ))}
    </VStack>
  );
}

export const keyOfPair = ([first]: Products) => first?.id ?? '';

function pairRows(kind: keyof typeof KINDS, products: Products, onOpen: OnOpen): RowsModel<ProductSummary[]> {
  return {
    data: chunkPairs(products),
    keyOf: keyOfPair,
    typeOf: () => kind,
    render: (pair) => <PairRow kind={kind} pair={pair} onOpen={onOpen} />,
    gap: RowGap,
  };
}

/** A lone last card keeps its half of the width. */
function PairRow({ kind, pair: [first, second], onOpen }: PairProps & { kind: keyof typeof KINDS }) {
  const { Card, gap } = KINDS[kind];
  const { width, fontScale } = useWindowDimensions();
  const stacked = useDenseCards() && width < TWO_BESIDE_A_RAIL * fontScale;
  // A row is keyed by its first product, so the second card needs a key of its own.
  const half = (product: ProductSummary | undefined) => (
    <View className={stacked ? 'flex-row' : 'min-w-0 flex-1 flex-row'}>
      {product && (
        <RowKey value={product.id}>
          <Card product={product} onOpen={onOpen} />
        </RowKey>
      )}
    </View>
  );
  return (
    <LiftRow>
      <View className={stacked ? 'gap-lg' : `flex-row ${gap}`}>
        {half(first)}
        {half(second)}
      </View>
    </LiftRow>
  );
}
