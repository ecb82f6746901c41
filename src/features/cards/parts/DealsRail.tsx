import Flame from 'lucide-react-native/icons/flame';
import { View } from 'react-native';

import type { ProductSummary } from '@/api/types/productSummary';
import { useOffers } from '@/api/useOffers';
import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { scrolled, type ScrollHandler } from '@/design/rows/scrolling';
import { shelf, spacing } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { useRailSight } from '@/features/cards/model/useRailSight';
import { BannerHead } from '@/features/cards/parts/BannerHead';
import { DealCard } from '@/features/cards/parts/DealCard';
import { LiftRow } from '@/features/cards/parts/LiftRow';
import { Rail } from '@/features/cards/parts/Rail';
import { RailSlot } from '@/features/cards/parts/RailSlot';
import { RetryAlert } from '@/ui/lists/RetryAlert';

/** About the rail's height on a phone, kept free until the offers are read. */
const ROOM = 590;

type Props = { onOpen?: (slug: string) => void; onSeeAll?: () => void };

/** The first offers of the shop under their banner; nothing while there are none. */
export function DealsRail({ onOpen, onSeeAll }: Props) {
  const { t } = useTranslation();
  const { items, total, isPending, isError, retry } = useOffers();

  if (isError) return <RetryAlert text={t('home:offersFailed')} onRetry={retry} />;
  if (isPending) return <View style={{ height: ROOM }} />;
  if (!items.length) return null;
  return (
    <VStack>
      <BannerHead
        bouncing
        tone="deal"
        icon={Flame}
        title={t('home:forYou')}
        caption={t('home:forYouCaption')}
        badge={t('home:offersCount', { count: total })}
        actionLabel={t('seeAll')}
        onAction={onSeeAll}
      />
      <LiftRow>
        <Deals products={items} onOpen={onOpen} />
      </LiftRow>
    </VStack>
  );
}

function Deals({ products, onOpen }: Pick<Props, 'onOpen'> & { products: ProductSummary[] }) {
  const { spot, follow, near, inSight } = useRailSight(shelf.sm + spacing.md);
  const onScroll: ScrollHandler = ({ nativeEvent }) => {
    scrolled();
    follow(nativeEvent.contentOffset.x, nativeEvent.layoutMeasurement.width);
  };
  return (
    <View ref={spot} collapsable={false} className="-mx-lg">
      {/* The scroll view clips its cards, so the padding inside leaves room for their lift and shadows. */}
      <Rail onScroll={onScroll} contentContainerClassName="items-stretch gap-md px-lg pt-5 pb-lg">
        {products.map((product, index) => (
          <RailSlot key={product.id} near={near(index)} seen={inSight(index)} width={shelf.sm}>
            <HStack className="grow">
              <DealCard product={product} onOpen={onOpen} />
            </HStack>
          </RailSlot>
        ))}
      </Rail>
    </View>
  );
}
