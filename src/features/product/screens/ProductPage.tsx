import Sparkles from 'lucide-react-native/icons/sparkles';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useListCategories } from '@/api/catalogue/catalogue';
import { useNotifyMe } from '@/api/stockBells';
import type { Product } from '@/api/types/product';
import { useRelatedFeed } from '@/api/useRelatedFeed';
import { useSingleStore } from '@/api/useSingleStore';
import { savedAmount } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { useMayBuy } from '@/core/session/SessionProvider';
import { FavoriteButton } from '@/design/buttons/FavoriteButton';
import { IconButton } from '@/design/buttons/IconButton';
import { HStack } from '@/design/HStack';
import { PuffingBubble } from '@/design/motion/PuffingBubble';
import { RingingBell } from '@/design/motion/RingingBell';
import { VStack } from '@/design/VStack';
import { SignInWall } from '@/features/account/parts/SignInWall';
import { useSpotlit } from '@/features/assistant/model/spotlight';
import { factsOf } from '@/features/assistant/rules/helperFacts';
import { useBellShopper } from '@/features/buying/model/useBellShopper';
import { AddToCartButton } from '@/features/buying/parts/AddToCartButton';
import { useHeart } from '@/features/cards/model/useHeart';
import { shopRows } from '@/features/cards/parts/productRows';
import { useReviewsReveal } from '@/features/product/model/useReviewsReveal';
import { Breadcrumbs } from '@/features/product/parts/Breadcrumbs';
import { ProductAbout } from '@/features/product/parts/ProductAbout';
import { ProductFrame } from '@/features/product/parts/ProductFrame';
import { ProductGallery } from '@/features/product/parts/ProductGallery';
import { ProductPromoStrip } from '@/features/product/parts/ProductPromoStrip';
import { ProductReviews } from '@/features/product/parts/ProductReviews';
import { ProductTrust } from '@/features/product/parts/ProductTrust';
import { PurchaseCard } from '@/features/product/parts/PurchaseCard';
import { useProductPurchase } from '@/features/product/parts/useProductPurchase';
import { productFacts } from '@/features/product/rules/productFacts';
import { useAskStore } from '@/shell/navigation/useAskStore';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Section } from '@/ui/blocks/Section';
import { TextLink } from '@/ui/blocks/TextLink';

type Props = ScreenPlace & {
  product: Product;
  subHeader: ReactNode;
  /** Opens the page at its reviews. */
  atReviews: boolean;
  onOpen: (slug: string) => void;
  onHome: () => void;
  onCategory: (slug: string) => void;
  onStore: (slug: string) => void;
  onCart: () => void;
};

/** The product page, once the product has loaded. */
export function ProductPage({ product, atReviews, onOpen, onHome, onCategory, onStore, ...frame }: Props) {
  const { t } = useTranslation();
  const mayBuy = useMayBuy();
  const singleStore = useSingleStore();
  const category = useListCategories().data?.find(({ slug }) => slug === product.category_slug);
  const { purchase, pick, shown, show, photoPicks, gallery, chosenTile, photo, photoView } =
    useProductPurchase(product);
  const bell = useNotifyMe(product, useBellShopper());
  const chat = useAskStore(product.slug);
  const heart = useHeart(product);
  const related = useRelatedFeed(product.category_slug, product.id);
  const reviews = useReviewsReveal(atReviews);
  useSpotlit({ kind: 'product', facts: factsOf(product) });

  const onOffer = savedAmount(product.price_from, product.compare_at_from) !== null;
  const hasRelated = related.items.length > 0;
  const shelfLink = category && { name: category.name, onPress: () => onCategory(category.slug) };

  const actions = (
    <>
      {mayBuy && (
        <IconButton size="touch" icon={PuffingBubble} label={t('product:chat')} busy={chat.busy} onPress={chat.press} />
      )}
      {bell.offered ? (
        <RingingBell waiting={bell.waiting} busy={bell.busy} onPress={bell.press} />
      ) : (
        <AddToCartButton product={product} purchase={purchase} onOffer={onOffer} photo={photo} photoView={photoView} />
      )}
    </>
  );

  return (
    <View className="flex-1" {...reviews.watch}>
      <ProductFrame
        {...frame}
        helper
        title={category?.name}
        headerRight={<FavoriteButton {...heart} />}
        actions={actions}
        rows={shopRows(related.items, onOpen)}
        onEndReached={related.more}
        ended={!related.hasMore}
        topOn={photoPicks || undefined}
        reveal={{ at: reviews.at, turn: hasRelated }} // scroll again when the related products make the page long enough
      >
        <VStack className="gap-md pt-xs pb-md" onLayout={reviews.onAboveLayout}>
          <Breadcrumbs
            trail={[{ name: t('nav:home'), onPress: onHome }, ...(shelfLink ? [shelfLink] : [])]}
            here={product.name}
            onOffer={onOffer}
          />
          <ProductPromoStrip onOffer={onOffer} />
          <ProductGallery
            images={product.images}
            thumbnails={product.thumbnails}
            shown={shown}
            onShow={show}
            onOffer={onOffer}
            frame={gallery}
          />
          <PurchaseCard
            product={product}
            purchase={purchase}
            onOffer={onOffer}
            notifies={bell.offered}
            onPick={pick}
            chosenTile={chosenTile}
            onStore={onStore}
          />
          {product.description ? (
            <ProductAbout
              description={product.description}
              facts={productFacts(t, product, category?.name, singleStore)}
              onOffer={onOffer}
            />
          ) : null}
        </VStack>
        <VStack className="gap-md pb-lg">
          <ProductReviews
            productId={product.id}
            rating={product.rating}
            count={product.review_count}
            onOffer={onOffer}
          />
          <ProductTrust onOffer={onOffer} />
          {hasRelated && <RelatedHead name={product.name} onSeeAll={shelfLink?.onPress} />}
        </VStack>
      </ProductFrame>
      <SignInWall {...chat.wall} />
      <SignInWall {...bell.wall} />
    </View>
  );
}

function RelatedHead({ name, onSeeAll }: { name: string; onSeeAll?: () => void }) {
  const { t } = useTranslation();
  return (
    <VStack className="gap-xs pt-md">
      <Section
        wrap
        icon={Sparkles}
        title={t('product:related')}
        caption={t('product:relatedCaption', { product: name })}
        onTitlePress={onSeeAll}
      />
      {onSeeAll && (
        <HStack>
          <TextLink arrow label={t('seeAll')} onPress={onSeeAll} />
        </HStack>
      )}
    </VStack>
  );
}
