import { formatMoney } from '@/core/format/money';
import { SPOKEN_AS_ONE } from '@/design/buttons/spokenState';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import type { TypeStyle } from '@/design/tokens/type';
import { usePriceParts } from '@/features/productTags/model/usePriceParts';

type Props = {
  amount: string | number;
  currency: string;
  size?: TypeStyle;
  /** The colour of all its parts. */
  className?: string;
};

/** A price with its whole units large, and its cents small and raised. */
export function PriceTag({ amount, currency, size = 'title', className = '' }: Props) {
  const { lead, whole, cents, trail } = usePriceParts(amount, currency);
  const small = size === 'display' ? 'heading' : 'label';
  const level = `mt-0.5 ${className}`; // with the top of the large figures, not of their line
  return (
    // Read out piece by piece, 12,50 would be twelve and fifty.
    <HStack {...SPOKEN_AS_ONE} aria-label={formatMoney(amount, currency)} className="items-start">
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
