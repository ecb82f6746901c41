import PiggyBank from 'lucide-react-native/icons/piggy-bank';
import { View } from 'react-native';

import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Alert } from '@/design/feedback/Alert';

export function SummarySaving({ amount, currency }: { amount: string | number; currency: string }) {
  const { t } = useTranslation();
  const text = t('cart:savedBanner', { amount: formatMoney(amount, currency) });
  return (
    <View className="mt-sm">
      <Alert tone="success" fill="soft" icon={PiggyBank} text={text} />
    </View>
  );
}
