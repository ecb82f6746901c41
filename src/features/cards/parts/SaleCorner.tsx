import { View } from 'react-native';

import { cutLabel } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Jitter } from '@/design/motion/Jitter';
import { Text } from '@/design/Text';
import { DEAL } from '@/design/tokens/paints';
import { ON_SOLID } from '@/design/tokens/tones';
import { Gleam } from '@/ui/effects/Gleam';

/** The discount in percent, in the top left corner of a photo. */
export function SaleCorner({ percent }: { percent: number }) {
  const { t } = useTranslation();
  return (
    <View
      className={`pointer-events-none absolute top-0 left-0 overflow-hidden rounded-br-lg px-sm py-xs shadow-md ${DEAL.fill}`}
    >
      <Jitter>
        <Text size="heading" className={`tabular-nums ${ON_SOLID}`}>
          {cutLabel(t, percent)}
        </Text>
      </Jitter>
      <Gleam />
    </View>
  );
}
