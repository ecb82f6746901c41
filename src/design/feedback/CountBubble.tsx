import { View } from 'react-native';

import { formatNumber } from '@/core/format/numbers';
import { Text } from '@/design/Text';
import { ON_SOLID, SOLID, type SolidTone } from '@/design/tokens/tones';

/** Over the top right corner of whatever it stands in. */
export const CORNER = 'absolute -top-xs -right-sm';

type Props = {
  count?: number;
  tone?: SolidTone;
  placement?: 'corner' | 'inline';
  /** Sets it off from what it covers. */
  ring?: boolean;
  /** What it is a count of; without it the bubble isn't read out. */
  label?: string;
};

export function CountBubble({ count, tone = 'danger', placement = 'corner', ring = false, label }: Props) {
  if (!count) return null;
  return (
    <View
      accessible={Boolean(label)}
      accessibilityLabel={label}
      accessibilityElementsHidden={!label}
      importantForAccessibility={label ? 'yes' : 'no-hide-descendants'}
      aria-hidden={!label}
      className={`pointer-events-none min-h-badge-xs min-w-badge-xs items-center justify-center rounded-full px-xs ${SOLID[tone]} ${placement === 'corner' ? CORNER : 'self-center'} ${ring ? 'border border-app-surface' : ''}`}
    >
      <Text
        size="tab"
        maxFontSizeMultiplier={placement === 'corner' ? 1.3 : undefined} // else it hides what it stands on
        className={`text-center tabular-nums ${ON_SOLID}`}
      >
        {formatNumber(count)}
      </Text>
    </View>
  );
}
