import { View } from 'react-native';

import { formatDeduction, formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { INK, type Tone } from '@/design/tokens/tones';

const SIZE = { total: 'price', line: 'item', small: 'label', fine: 'caption' } as const;
const INKS = { ...INK, default: 'text-app-text', inverse: 'text-app-text-inverse' };

type Amount = { amount: string | number; currency: string | null | undefined };

type Props = Amount & {
  size?: keyof typeof SIZE;
  tone?: Tone | 'default' | 'inverse';
  /** Shows the amount as a deduction. */
  sign?: 'minus';
  /** Strikes the amount through. */
  struck?: boolean;
  /** Shows the price before an offer. It has a fixed style. */
  was?: boolean;
};

export function Money({ amount, currency, size = 'line', tone = 'default', sign, struck, was }: Props) {
  if (was) return <WasPrice amount={amount} currency={currency} />;
  const ink = INKS[struck && tone !== 'inverse' ? 'neutral' : tone];
  return (
    <Text size={struck ? 'caption' : SIZE[size]} className={`tabular-nums ${ink} ${struck ? 'line-through' : ''}`}>
      {sign ? formatDeduction(amount, currency) : formatMoney(amount, currency)}
    </Text>
  );
}

function WasPrice({ amount, currency }: Amount) {
  const { t } = useTranslation();
  return (
    <HStack className="items-center gap-xs">
      <Text size="label" className="text-app-text-muted tabular-nums">
        {t('before')}
      </Text>
      <View className="justify-center">
        <Text size="label" className="text-app-text-muted tabular-nums">
          {formatMoney(amount, currency)}
        </Text>
        <View className="pointer-events-none absolute inset-x-0 h-stroke-line rounded-full bg-app-danger" />
      </View>
    </HStack>
  );
}
