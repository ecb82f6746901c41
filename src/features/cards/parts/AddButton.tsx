import ShoppingCart from 'lucide-react-native/icons/shopping-cart';

import { useTranslation } from '@/core/format/translation';
import { BuyButton } from '@/ui/buttons/BuyButton';

/** "Agregar" at the foot of a product's card. */
export function AddButton({ name, onOffer, onPress }: { name: string; onOffer: boolean; onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <BuyButton
      size="sm"
      tone={onOffer ? 'offer' : 'accent'}
      icon={ShoppingCart}
      label={t('product:addShort')}
      accessibilityLabel={t('product:addNamedToCart', { name })}
      onPress={onPress}
      className="w-full px-sm"
    />
  );
}
