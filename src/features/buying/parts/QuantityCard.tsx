import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Text } from '@/design/Text';
import { accentFor } from '@/design/tokens/paints';
import { INK } from '@/design/tokens/tones';
import { VStack } from '@/design/VStack';
import type { VariantPurchase } from '@/features/buying/model/useVariantPurchase';
import { useCart } from '@/features/cart/model/CartProvider';
import { Card } from '@/ui/blocks/Card';
import { Stepper } from '@/ui/fields/Stepper';

/** The quantity with its price, and a reason when there are no more units. */
export function QuantityCard({ purchase, onOffer }: { purchase: VariantPurchase; onOffer: boolean }) {
  const { t } = useTranslation();
  const { quantityOf } = useCart();
  const { chosen, total, room, allTaken, stepper } = purchase;
  if (!chosen) return null;
  const inCart = quantityOf(chosen.id);
  return (
    <VStack className="gap-sm">
      <Card tone="well" pad="md" className="flex-row items-center gap-md">
        <VStack className="min-w-0 flex-1">
          <Text size="label">{t('product:quantity')}</Text>
          <Text size="heading" className={`tabular-nums ${accentFor(onOffer).ink}`}>
            {t('product:lineTotal', { amount: formatMoney(total, chosen.currency) })}
          </Text>
          {inCart > 0 && (
            <Text size="caption" className={INK.neutral}>
              {t('product:inCartAlready', { count: inCart })}
            </Text>
          )}
        </VStack>
        <VStack>
          <Stepper {...stepper} />
        </VStack>
      </Card>
      {(allTaken || room === 0) && (
        <Text size="caption" className={allTaken ? INK.warning : INK.neutral}>
          {t(allTaken ? 'product:allTaken' : 'product:allInCart')}
        </Text>
      )}
    </VStack>
  );
}
