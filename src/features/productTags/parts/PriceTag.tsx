import { formatMoney, moneyParts } from '@/core/format/money';
import { ACCESSIBLE_AS_ONE } from '@/design/buttons/accessibilityState';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import type { TypeStyle } from '@/design/tokens/type';
import { common } from '@/texts/es/common';

/** Longer names for some currencies. */
const CURRENCY_NAMES: Partial<Record<string, string>> = common.currencyTag;

type Props = {
  amount: string | number;
  currency: string;
  size?: TypeStyle;
  /** The text colour. */
  className?: string;
};

/** A price with large units and small, raised cents. */
export function PriceTag({ amount, currency, size = 'title', className = '' }: Props) {
  const { lead: sign, whole, cents, trail } = moneyParts(amount, currency);
  const lead = sign && (CURRENCY_NAMES[currency] ?? sign);
  const small = size === 'display' ? 'heading' : 'label';
  const level = `mt-0.5 ${className}`; // aligned with the top of the large digits
  return (
    // Otherwise a screen reader would read 12,50 as "twelve" and "fifty".
    <HStack {...ACCESSIBLE_AS_ONE} aria-label={formatMoney(amount, currency)} className="items-start">
      {lead !== '' && (
        <Text size={small} className={`mr-px ${level}`}>
          {lead}
        </Text>
      )}
      <Text size={size} className={`tabular-nums ${className}`}>
        {whole}
      </Text>
      <Text size={small} className={`ml-px tabular-nums ${level}`}>
        {cents}
      </Text>
      {trail !== '' && (
        <Text size={small} className={`ml-xs ${level}`}>
          {trail}
        </Text>
      )}
    </HStack>
  );
}
