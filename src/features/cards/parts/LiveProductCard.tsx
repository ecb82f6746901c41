import { type ComponentProps, useRef } from 'react';
import type { View } from 'react-native';

import { asCard } from '@/api/products';
import { useCardBell } from '@/api/stockBells';
import type { ProductSummary } from '@/api/types/productSummary';
import { useTranslation } from '@/core/format/translation';
import { SignInWall } from '@/features/account/parts/SignInWall';
import { type Band, useGlanceSpot } from '@/features/assistant/model/glances';
import { useBellShopper } from '@/features/buying/model/useBellShopper';
import { useCardBuy } from '@/features/buying/parts/VariantChooser';
import { useHeart } from '@/features/cards/model/useHeart';
import { ProductCard } from '@/features/cards/parts/ProductCard';
import { categoryHref, productReviewsHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { OnceOpened } from '@/ui/dialogs/OnceOpened';

export type CardProps = { product: ProductSummary; onOpen?: (slug: string) => void };

/** The card of a product in the catalogue, connected to the favourites, the cart and the stock bell. */
export function LiveProductCard(props: CardProps) {
  return props.product.in_stock ? <BoundCard {...props} /> : <SoldOutCard key={props.product.id} {...props} />;
}

/** Few cards need a bell. The `key` above keeps a busy one from passing to another product when a list reuses the card. */
function SoldOutCard(props: CardProps) {
  const { t } = useTranslation();
  const shopper = useBellShopper();
  const { offered, waiting, busy, press, wall } = useCardBell(props.product.slug, false, shopper);
  const bell = offered ? { waiting, busy, onPress: press } : undefined;
  return (
    <>
      <BoundCard {...props} soldOutLabel={t('home:soldOut')} bell={bell} />
      <OnceOpened open={wall.open}>
        <SignInWall {...wall} />
      </OnceOpened>
    </>
  );
}

type SoldOut = Pick<ComponentProps<typeof ProductCard>, 'soldOutLabel' | 'bell'>;

function BoundCard({ product, onOpen, soldOutLabel, bell }: CardProps & SoldOut) {
  const { slug, category_slug } = product;
  const { push } = useGuardedRouter();
  const buy = useCardBuy(product);
  const { favorite, onToggle } = useHeart(product);
  const spot = useRef<View>(null);
  useGlanceSpot(product, () => bandOf(spot.current));

  return (
    <ProductCard
      {...asCard(product)}
      spot={spot}
      soldOutLabel={soldOutLabel}
      bell={bell}
      buy={buy}
      favorite={favorite}
      onToggleFavorite={onToggle}
      onPress={() => onOpen?.(slug)}
      onReviews={() => push(productReviewsHref(slug))}
      onRelated={() => push(categoryHref(category_slug))}
    />
  );
}

const bandOf = (card: View | null) =>
  new Promise<Band | null>((resolve) => {
    if (!card) return resolve(null);
    card.measureInWindow((_x, top, _width, height) => resolve({ top, bottom: top + height }));
  });
