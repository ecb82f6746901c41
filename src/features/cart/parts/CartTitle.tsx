import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { hasLargeLetters } from '@/design/theme/largeLetters';
import { Title } from '@/design/Title';
import { VStack } from '@/design/VStack';
import { CartContents, CartIcon } from '@/features/cart/parts/CartContents';

/** With large letters there is room for the title only; the page itself then begins with the contents. */
export function CartTitle() {
  const { t } = useTranslation();
  const title = <Title numberOfLines={1}>{t('cart:title')}</Title>;
  if (hasLargeLetters()) return title;
  return (
    <HStack className="min-h-control-field items-center gap-sm">
      <CartIcon />
      <VStack className="min-w-0 flex-1">
        {title}
        <CartContents />
      </VStack>
    </HStack>
  );
}
