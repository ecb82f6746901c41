import Expand from 'lucide-react-native/icons/maximize-2';
import PiggyBank from 'lucide-react-native/icons/piggy-bank';
import Store from 'lucide-react-native/icons/store';
import X from 'lucide-react-native/icons/x';
import type { Ref } from 'react';
import { View } from 'react-native';

import type { Product } from '@/api/types/product';
import type { ProductVariant } from '@/api/types/productVariant';
import { useSingleStore } from '@/api/useSingleStore';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { Pressable } from '@/design/buttons/Pressable';
import { HStack } from '@/design/HStack';
import { Hop } from '@/design/motion/Hop';
import { useAppColors } from '@/design/theme/useAppColors';
import { BADGE_SQUARE, FIGURE_SQUARE } from '@/design/tokens/boxes';
import { FOCUS_RING, ICON_BUTTON } from '@/design/tokens/paints';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import type { PickerPrice } from '@/features/buying/model/useVariantPicker';
import { ArrivalBadge } from '@/features/productTags/parts/ArrivalBadge';
import { DealFlag } from '@/features/productTags/parts/DealFlag';
import { FewLeftBadge } from '@/features/productTags/parts/FewLeftBadge';
import { OfferClockPill } from '@/features/productTags/parts/OfferClockPill';
import { OfferPill } from '@/features/productTags/parts/OfferPill';
import { RatingLine } from '@/features/productTags/parts/RatingLine';
import { SalePrice } from '@/features/productTags/parts/SalePrice';
import { OFFER_CLOCK_WINDOW } from '@/features/productTags/rules/offerClocks';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { Shimmer } from '@/ui/effects/Shimmer';
import { usePictureFailure } from '@/ui/model/usePictureFailure';
import { PhotoPlaceholder } from '@/ui/pictures/PhotoPlaceholder';
import { Picture } from '@/ui/pictures/Picture';

const LINE = 'max-w-full flex-wrap items-center gap-xs';

type SmallProps = {
  photo: string | null;
  /** The photo flies into the cart from this view. */
  anchor: Ref<View>;
  onPress: () => void;
};

export function SmallPhoto({ photo, anchor, onPress }: SmallProps) {
  const { t } = useTranslation();
  const { text } = useAppColors();
  const { failed, onError } = usePictureFailure(photo);
  const shown = failed ? null : photo;
  return (
    <Pressable
      role="button"
      aria-label={t('product:peek')}
      disabled={!shown}
      onPress={onPress}
      className={`overflow-hidden rounded-lg bg-app-surface-variant data-[disabled=true]:opacity-100 ${FIGURE_SQUARE.xxl} ${FOCUS_RING}`}
    >
      {shown ? <Picture key={shown} uri={shown} onError={onError} /> : <PhotoPlaceholder size="xl" />}
      <View
        ref={anchor}
        collapsable={false}
        className="pointer-events-none absolute inset-0 items-end justify-end p-xs"
      >
        {shown ? (
          <View className={`items-center justify-center rounded-full ${BADGE_SQUARE.sm} ${ICON_BUTTON.floating.box}`}>
            <Expand size={glyph.xs} color={text} />
          </View>
        ) : null}
      </View>
    </Pressable>
  );
}

export function LargePhoto({ photo, onClose }: { photo: string; onClose: () => void }) {
  const { t } = useTranslation();
  return (
    <View className="aspect-square w-full overflow-hidden rounded-lg bg-app-surface-variant">
      <Picture uri={photo} fit="contain" />
      <IconButton tone="floating" icon={X} label={t('close')} onPress={onClose} className="absolute top-sm right-sm" />
    </View>
  );
}

type FactsProps = { product: Product; chosen: ProductVariant | undefined; price: PickerPrice };

/** Beside the photo: who sells it, what it costs and saves, and when it would come. */
export function PickerFacts({ product, chosen, price: { amount, compareAt, saving } }: FactsProps) {
  const { t } = useTranslation();
  const singleStore = useSingleStore();
  const { vendor, currency, rating } = product;
  const arrival = <ArrivalBadge openNow={vendor.open_now} />;
  return (
    <VStack className="min-w-0 flex-1 items-start gap-sm">
      {(saving !== null || !singleStore) && (
        <HStack className={LINE}>
          {saving !== null && <DealFlag className="self-center" />}
          {!singleStore && <StatusBadge tone="primary" variant="soft" icon={Store} label={vendor.name} />}
        </HStack>
      )}
      <SalePrice was tagged amount={amount} compareAt={compareAt} currency={currency} />
      {typeof rating === 'number' && <RatingLine rating={rating} reviews={product.review_count} />}
      {saving !== null && (
        <HStack className={LINE}>
          <OfferPill icon={PiggyBank} label={t('product:youSave', { amount: formatMoney(saving, currency) })} />
          <OfferClockPill compact={false} endsAt={product.offer_ends_at} window={OFFER_CLOCK_WINDOW} />
        </HStack>
      )}
      {product.in_stock && (
        <HStack className={LINE}>
          {vendor.open_now ? <Hop>{arrival}</Hop> : arrival}
          {chosen && typeof product.stock_left === 'number' && <FewLeftBadge count={chosen.stock} />}
        </HStack>
      )}
    </VStack>
  );
}

export function PickerPlaceholder() {
  return (
    <HStack className="gap-md">
      <Shimmer className={`rounded-lg ${FIGURE_SQUARE.xxl}`} />
      <VStack className="flex-1 gap-sm">
        <Shimmer className="h-badge-sm w-2/3 rounded-full" />
        <Shimmer className="h-badge-sm w-1/3 rounded-full" />
      </VStack>
    </HStack>
  );
}
