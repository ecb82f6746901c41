import { useTranslation } from '@/core/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { ListRow } from '@/design/rows/ListRow';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { SalePrice } from '@/features/merch/parts/SalePrice';
import { type OfferLine, struckPrice } from '@/features/vendor/catalogue/rules/offers';

type Props = { row: OfferLine; onPut: (row: OfferLine) => void; onEnd: (row: OfferLine) => void; last?: boolean };

export function OfferRow({ row, onPut, onEnd, last }: Props) {
  const { t } = useTranslation();
  const { product, variant } = row;
  const struck = struckPrice(variant);
  return (
    <ListRow
      last={last}
      title={product.name}
      subtitle={
        <VStack className="items-start gap-sm">
          <Text size="caption" numberOfLines={1} className="max-w-full text-app-text-muted">
            {variant.name}
          </Text>
          {struck ? (
            <ActionButton size="sm" tone="danger" label={t('vendor:offers.end')} onPress={() => onEnd(row)} />
          ) : (
            <ActionButton size="sm" tone="secondary" label={t('vendor:offers.put')} onPress={() => onPut(row)} />
          )}
        </VStack>
      }
      meta={<SalePrice was align="end" amount={variant.price} compareAt={struck} currency={variant.currency} />}
    />
  );
}
