import { View } from 'react-native';

import type { IconType } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { BADGE_SQUARE } from '@/design/tokens/boxes';
import { glyph } from '@/design/tokens/scales';
import { INK, INK_COLOR, SOFT, type Tone } from '@/design/tokens/tones';
import { SummaryTotal } from '@/ui/summary/SummaryTotal';

type Props = {
  label: string;
  value: string;
  tone?: 'default' | Tone;
  icon?: IconType;
  /** The value without the discount, struck through. */
  was?: string;
  dense?: boolean;
  /** For the last line: larger, and below a divider. */
  total?: boolean;
  /** Shows a total on the brand's gradient. */
  highlight?: boolean;
};

export function SummaryLine({ label, value, tone = 'default', icon: Icon, was, dense, total, highlight }: Props) {
  const colors = useAppColors();
  if (total && highlight) return <SummaryTotal label={label} value={value} />;

  const toned = tone === 'default' ? 'neutral' : tone;
  const size = total ? 'price' : dense ? 'caption' : 'item';
  return (
    <HStack className={`items-center gap-sm ${total ? 'mt-sm border-t border-app-border pt-md' : 'py-xs'}`}>
      {Icon && (
        <View className={`items-center justify-center rounded-full ${SOFT[toned]} ${BADGE_SQUARE.md}`}>
          <Icon size={glyph.xs} color={colors[INK_COLOR[toned]]} />
        </View>
      )}
      <Text size={size} className={`flex-1 ${total ? '' : 'text-app-text-muted'}`}>
        {label}
      </Text>
      {was && (
        <Text size="caption" className="text-app-text-muted tabular-nums line-through">
          {was}
        </Text>
      )}
      <Text size={size} className={`tabular-nums ${tone === 'default' ? '' : INK[tone]}`}>
        {value}
      </Text>
    </HStack>
  );
}
