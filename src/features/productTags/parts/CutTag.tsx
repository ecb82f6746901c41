import { View } from 'react-native';

import { cutLabel } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Text } from '@/design/Text';
import { DEAL } from '@/design/tokens/paints';
import { ON_SOLID } from '@/design/tokens/tones';

const SIZE = { sm: 'tab', md: 'label', lg: 'heading' } as const;

/** An offer's discount in per cent. */
export function CutTag({ percent, size = 'sm' }: { percent: number; size?: keyof typeof SIZE }) {
  const { t } = useTranslation();
  return (
    <View className={`shrink-0 self-start rounded-sm px-xs py-px ${DEAL.fill}`}>
      <Text size={SIZE[size]} className={`tabular-nums ${ON_SOLID}`}>
        {cutLabel(t, percent)}
      </Text>
    </View>
  );
}
