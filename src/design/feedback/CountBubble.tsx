import { View } from 'react-native';

import { formatNumber } from '@/core/format/numbers';
import { Text } from '@/design/Text';
import { ON_SOLID, SOLID, type SolidTone } from '@/design/tokens/tones';

/** The top right corner of the parent. */
export const CORNER = 'absolute -top-xs -right-sm';

type Props = {
  count?: number;
  tone?: SolidTone;
  placement?: 'corner' | 'inline';
  /** Adds a border in the colour of the surface. */
  ring?: boolean;
  /** For screen readers: what is counted. They skip a bubble without it. */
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
        maxFontSizeMultiplier={placement === 'corner' ? 1.3 : undefined} // a larger one would hide the icon below
        className={`text-center tabular-nums ${ON_SOLID}`}
      >
        {formatNumber(count)}
      </Text>
    </View>
  );
}
