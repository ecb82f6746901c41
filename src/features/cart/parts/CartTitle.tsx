import ShoppingCart from 'lucide-react-native/icons/shopping-cart';

import { formatMoney } from '@/core/money';
import { useTranslation } from '@/core/translation';
import { joined } from '@/core/wording';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { Title } from '@/design/Title';
import { VStack } from '@/design/VStack';

export function CartTitle({ count, total, currency }: { count: number; total: number; currency: string | null }) {
  const { t } = useTranslation();
  return (
    <HStack className="min-h-control-field items-center gap-sm">
      <ToneIcon soft icon={ShoppingCart} tone="primary" size="md" />
      <VStack className="min-w-0 flex-1">
        <Title numberOfLines={1}>{t('cart:title')}</Title>
        {count > 0 && currency !== null && (
          <Text size="caption" numberOfLines={2} className="text-app-text-muted tabular-nums">
            {joined(t('cart:contents', { count }), formatMoney(total, currency))}
          </Text>
        )}
      </VStack>
    </HStack>
  );
}
