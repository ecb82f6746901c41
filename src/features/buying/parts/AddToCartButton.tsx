import { useQueryClient } from '@tanstack/react-query';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import type { View } from 'react-native';

import { getGetProductQueryKey } from '@/api/catalogue/catalogue';
import { asVariantLine } from '@/api/products';
import type { Product } from '@/api/types/product';
import { useTranslation } from '@/core/format/translation';
import type { VariantPurchase } from '@/features/buying/model/useVariantPurchase';
import { addToCartLabel } from '@/features/buying/rules/variants';
import { useCart } from '@/features/cart/model/CartProvider';
import { useCartFlight } from '@/features/cart/parts/CartFlight';
import { cartFailureKey } from '@/features/cart/rules/cartFailureKey';
import { BuyButton } from '@/ui/buttons/BuyButton';
import { useToast } from '@/ui/model/ToastHost';

type Props = {
  /** Absent until it is read. */
  product: Product | undefined;
  purchase: VariantPurchase;
  onOffer: boolean;
  /** Flies into the cart once the product is added. */
  photo: string | null | undefined;
  /** The view that shows the photo. */
  photoView: () => View | null;
  /** Called just before the photo flies, or in its place if there is none. */
  beforeFlight?: () => void;
};

/** Adds the chosen variant to the cart, says so, and then lets the photo fly there. */
export function AddToCartButton({ product, purchase, onOffer, photo, photoView, beforeFlight }: Props) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const cache = useQueryClient();
  const cart = useCart();
  const flight = useCartFlight();
  const { chosen, quantity, room } = purchase;

  const add = async () => {
    if (!product || !chosen) return;
    if (photo) flight?.expect();
    await cart.add(asVariantLine(product, chosen), quantity).catch((failure: unknown) => {
      notify({ text: t(cartFailureKey(failure)), tone: 'danger' });
      void cache.invalidateQueries({ queryKey: getGetProductQueryKey(product.slug) }); // its stock may have changed
      throw failure; // or the button would say that it is added
    });
    if (photo) flight?.expect(); // a slow answer has used up the first wait
  };

  const fly = () => {
    if (photo && flight) flight.launch(photoView(), photo, beforeFlight);
    else beforeFlight?.();
  };

  return (
    <BuyButton
      drive
      icon={ShoppingCart}
      tone={onOffer ? 'offer' : 'accent'}
      label={addToCartLabel(t, purchase)}
      actionKey={chosen?.id}
      doneLabel={t('product:added')}
      disabled={room === 0}
      onPress={add}
      onDone={fly}
    />
  );
}
