import { useRef, useState } from 'react';
import type { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { accentFor } from '@/design/tokens/paints';
import { VStack } from '@/design/VStack';
import { useVariantPicker } from '@/features/buying/model/useVariantPicker';
import { AddToCartButton } from '@/features/buying/parts/AddToCartButton';
import { LargePhoto, PickerFacts, PickerPlaceholder, SmallPhoto } from '@/features/buying/parts/PickerHead';
import { QuantityCard } from '@/features/buying/parts/QuantityCard';
import { Swatches, SwatchesPlaceholder } from '@/features/buying/parts/Swatches';
import { ProductChatButton } from '@/features/messaging/parts/ProductChatButton';
import { MoreDetails } from '@/features/productTags/parts/MoreDetails';
import { ProductBrief } from '@/features/productTags/parts/ProductBrief';
import { productHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Sheet } from '@/ui/dialogs/Sheet';
import { RetryAlert } from '@/ui/lists/RetryAlert';

type Props = { slug: string; title?: string; open: boolean; onClose: () => void };

/** The sheet of a product's variants. Opened again for the same product, it still has the same choice. */
export function VariantPicker({ slug, title = '', open, onClose }: Props) {
  const { t } = useTranslation();
  const { push } = useGuardedRouter();
  const { product, unreachable, retry, purchase, pick, photo, photoTurns, price } = useVariantPicker(slug, open);
  const { chosen } = purchase;
  const [peeking, setPeeking] = useState(false);
  const anchor = useRef<View>(null);
  const onOffer = price.saving !== null;

  const close = () => {
    setPeeking(false);
    onClose();
  };
  const openDetails = () => {
    close();
    push(productHref(slug));
  };

  // This has to stay in the sheet's footer: closing the sheet unmounts it, and so cancels the button's delayed `close`.
  const footer = (
    <AddToCartButton
      product={product}
      purchase={purchase}
      onOffer={onOffer}
      photo={photo}
      photoView={() => anchor.current}
      beforeFlight={close}
    />
  );

  return (
    <Sheet open={open} onClose={close} title={product?.name ?? title} topOn={photoTurns || undefined} footer={footer}>
      {product ? (
        <VStack className="gap-lg">
          {peeking && photo ? <LargePhoto photo={photo} onClose={() => setPeeking(false)} /> : null}
          <HStack className="items-start gap-md">
            <SmallPhoto photo={photo} anchor={anchor} onPress={() => setPeeking(true)} />
            <PickerFacts product={product} chosen={chosen} price={price} />
          </HStack>
          <VStack className="gap-sm">
            <ProductBrief description={product.description} accent={accentFor(onOffer)} />
            <HStack className="flex-wrap gap-sm">
              <MoreDetails onPress={openDetails} />
              <ProductChatButton labeled slug={slug} onOpen={close} />
            </HStack>
          </VStack>
          <Swatches
            variants={product.variants}
            thumbnails={product.thumbnails}
            value={chosen?.id ?? ''}
            onChange={pick}
            onOffer={onOffer}
          />
          <QuantityCard purchase={purchase} onOffer={onOffer} />
        </VStack>
      ) : unreachable ? (
        <RetryAlert text={t('product:loadFailed')} onRetry={retry} />
      ) : (
        <VStack className="gap-lg">
          <PickerPlaceholder />
          <SwatchesPlaceholder />
        </VStack>
      )}
    </Sheet>
  );
}
