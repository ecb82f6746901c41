import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import Flame from 'lucide-react-native/icons/flame';
import PiggyBank from 'lucide-react-native/icons/piggy-bank';
import { useId } from 'react';
import { View } from 'react-native';

import type { ProductSummary } from '@/api/types/productSummary';
import { offerEnds } from '@/core/format/dates';
import { formatMoney, savedAmount, savedPercent } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { FavoriteButton } from '@/design/buttons/FavoriteButton';
import { HStack } from '@/design/HStack';
import { CALM_BEAT, Hop } from '@/design/motion/Hop';
import { staggerFor } from '@/design/motion/timing';
import { useRowLift } from '@/design/rows/useCenterLift';
import { Text } from '@/design/Text';
import { MERCH_CARD } from '@/design/tokens/boxes';
import { DEAL } from '@/design/tokens/paints';
import { VStack } from '@/design/VStack';
import { InCartTag } from '@/features/buying/parts/InCartTag';
import { useCardBuy } from '@/features/buying/parts/VariantChooser';
import { useCardPhoto } from '@/features/cards/model/useCardPhoto';
import { useHeart } from '@/features/cards/model/useHeart';
import { AddButton } from '@/features/cards/parts/AddButton';
import { CardBody } from '@/features/cards/parts/CardBody';
import { LeafingPhoto } from '@/features/cards/parts/LeafingPhoto';
import type { CardProps } from '@/features/cards/parts/LiveProductCard';
import { SaleCorner } from '@/features/cards/parts/SaleCorner';
import { SoldOutVeil } from '@/features/cards/parts/SoldOutVeil';
import { cardPhotos } from '@/features/cards/rules/cardPhotos';
import { useCountsDown } from '@/features/productTags/model/useCountsDown';
import { DealFlag } from '@/features/productTags/parts/DealFlag';
import { MoreDetails } from '@/features/productTags/parts/MoreDetails';
import { OfferClockPill } from '@/features/productTags/parts/OfferClockPill';
import { OfferPill } from '@/features/productTags/parts/OfferPill';
import { RatingLine } from '@/features/productTags/parts/RatingLine';
import { SalePriceTag } from '@/features/productTags/parts/SalePriceTag';
import { OFFER_CLOCK_WINDOW } from '@/features/productTags/rules/offerClocks';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { PhotoPlaceholder } from '@/ui/pictures/PhotoPlaceholder';
import { Money } from '@/ui/summary/Money';

type Of = { product: ProductSummary };

/** The card of a product on offer: what it saves, how many are left and when the offer ends. */
export function DealCard({ product, onOpen }: CardProps) {
  const { t } = useTranslation();
  const nameId = useId();
  const { id, slug, name, price_from: price, compare_at_from: compareAt, currency, rating, in_stock } = product;
  const { quantity, onAdd } = useCardBuy(product);
  const saving = savedAmount(price, compareAt);
  const open = onOpen && (() => onOpen(slug));

  return (
    <CardBody
      onPress={open}
      className={`overflow-hidden ${MERCH_CARD}`}
      raised="shadow-lg dark:bg-app-surface-variant"
      picture={<DealPicture product={product} nameId={nameId} />}
    >
      <VStack className="grow gap-xs p-sm">
        <HStack className="flex-wrap items-center gap-xs">
          <DealFlag />
          {in_stock && <InCartTag key={id} quantity={quantity} />}
        </HStack>
        <Name id={nameId} name={name} />
        {open && <MoreDetails onPress={open} />}
        {typeof rating === 'number' && <RatingLine rating={rating} reviews={product.review_count} />}
        {saving !== null && (
          <OfferPill compact icon={PiggyBank} label={t('home:dealSave', { amount: formatMoney(saving, currency) })} />
        )}
        <VStack className="mt-auto gap-sm pt-xs">
          <OfferEnd product={product} />
          <VStack className="gap-xs">
            <SalePriceTag amount={price} currency={currency} />
            {saving !== null && compareAt ? <Money was amount={compareAt} currency={currency} /> : null}
          </VStack>
        </VStack>
        {in_stock && (
          <View className="mt-xs">
            <AddButton onOffer name={name} onPress={onAdd} />
          </View>
        )}
      </VStack>
    </CardBody>
  );
}

function DealPicture({ product, nameId }: Of & { nameId: string }) {
  const { t } = useTranslation();
  const photos = cardPhotos(product.card_images, product.image_url);
  const { shown, onError } = useCardPhoto(photos);
  const cut = savedPercent(product.price_from, product.compare_at_from);
  const left = product.stock_left ?? 0;
  return (
    <View className="aspect-square w-full overflow-hidden bg-app-surface">
      {shown ? <LeafingPhoto photos={photos} shown={shown} onError={onError} /> : <PhotoPlaceholder size="xl" />}
      {product.in_stock ? (
        <>
          {cut !== null && <SaleCorner percent={cut} />}
          <Heart product={product} nameId={nameId} />
          {left > 0 && (
            <View className="absolute bottom-sm left-sm">
              <StatusBadge tone="deal" icon={Flame} label={t('home:dealLeft', { count: left })} />
            </View>
          )}
        </>
      ) : (
        <SoldOutVeil label={t('home:soldOut')} />
      )}
    </View>
  );
}

function Heart({ product, nameId }: Of & { nameId: string }) {
  return (
    <FavoriteButton
      tone="floating"
      {...useHeart(product)}
      hint={product.name}
      hintId={nameId}
      className="absolute top-sm right-sm"
    />
  );
}

function Name({ id, name }: { id: string; name: string }) {
  return (
    <Text id={id} size="itemStrong" className={useRowLift() ? DEAL.ink : undefined}>
      {name}
    </Text>
  );
}

/** A countdown in the offer's last week, and a date before. */
function OfferEnd({ product: { id, offer_ends_at: endsAt } }: Of) {
  const { t } = useTranslation();
  const countsDown = useCountsDown(endsAt, OFFER_CLOCK_WINDOW);
  if (!endsAt) return null;
  if (!countsDown) return <OfferPill compact icon={CalendarClock} label={offerEnds(t, endsAt)} />;
  return (
    <Hop every={CALM_BEAT} lag={staggerFor(id, CALM_BEAT)}>
      <OfferClockPill endsAt={endsAt} window={OFFER_CLOCK_WINDOW} />
    </Hop>
  );
}
