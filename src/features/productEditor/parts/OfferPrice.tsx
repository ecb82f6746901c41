import { useMoneyPrefix } from '@/api/useMoneyPrefix';
import { formatMoney } from '@/core/format/money';
import { formatPercent } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { Alert } from '@/design/feedback/Alert';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { discountAt, type OfferLine } from '@/features/productEditor/rules/offers';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField } from '@/ui/fields/TextField';

type Props = {
  /** Selects the texts for stores or for staff. */
  whose: 'vendor' | 'admin';
  row: OfferLine;
  /** The price that is struck through beside a lower one. */
  strike: string | null;
  price: string;
  onChange: (price: string) => void;
  onSubmit?: () => void;
  error?: string | null;
};

/** The field for a variant's new price, with the discount that customers will see. */
export function OfferPrice({ whose, row: { product, variant }, strike, price, onChange, onSubmit, error }: Props) {
  const { t } = useTranslation();
  const prefix = useMoneyPrefix();
  const percent = discountAt(price, variant, strike);
  const hint = strike
    ? t(`${whose}:offers.strikes`, { price: formatMoney(strike, variant.currency) })
    : t(`${whose}:offers.tooRecent`);
  const discount =
    percent === null ? t(`${whose}:offers.noCut`) : t(`${whose}:offers.cut`, { percent: formatPercent(percent, 0) });

  return (
    <>
      <VStack>
        <Text size="itemStrong">{product.name}</Text>
        <Text className="text-app-text-muted">
          {t(`${whose}:offers.nowAt`, { price: formatMoney(variant.price, variant.currency) })}
        </Text>
      </VStack>
      <LabelledField label={t(`${whose}:offers.newPrice`)} hint={hint} invalid={Boolean(error)} error={error}>
        <TextField
          kind="decimal"
          prefix={prefix}
          value={price}
          onChange={onChange}
          returnKey="done"
          onSubmit={onSubmit}
        />
      </LabelledField>
      {strike && !error && <Alert fill="soft" text={discount} />}
    </>
  );
}
