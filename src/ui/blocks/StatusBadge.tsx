import { View } from 'react-native';

import type { IconType } from '@/design/feedback/ToneIcon';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { DEAL } from '@/design/tokens/paints';
import { glyph } from '@/design/tokens/scales';
import { INK, INK_COLOR, ON_SOLID, SOFT, SOLID, type Tone } from '@/design/tokens/tones';

export type StatusBadgeProps = {
  label: string;
  tone?: Tone | 'deal';
  /** "inverse" is for coloured backgrounds and pictures. */
  variant?: 'solid' | 'soft' | 'inverse';
  dot?: boolean;
  /** Shown instead of the dot. */
  icon?: IconType;
  /** Lets a long label take up to three lines. */
  wrap?: boolean;
};

const paintOf = (tone: Tone | 'deal') =>
  tone === 'deal' ? DEAL : { fill: SOLID[tone], soft: SOFT[tone], ink: INK[tone], color: INK_COLOR[tone] };

/** A small label for a status. It is only as wide as its text, also in a parent that stretches its children. */
export function StatusBadge({ label, tone = 'neutral', variant = 'solid', dot, icon: Icon, wrap }: StatusBadgeProps) {
  const colors = useAppColors();
  const { fill, soft, ink, color } = paintOf(tone);
  const solid = variant === 'solid';
  const box = { solid: fill, soft, inverse: 'bg-app-surface' }[variant];
  return (
    <View className="max-w-full shrink flex-row items-center">
      <View className={`min-h-badge-sm shrink flex-row items-center gap-xs rounded-full px-sm ${box}`}>
        {Icon ? (
          <Icon size={glyph.xs} color={colors[solid ? 'onSolid' : color]} />
        ) : (
          dot && <View className={`h-dot-sm w-dot-sm shrink-0 rounded-full ${solid ? 'bg-app-on-solid' : fill}`} />
        )}
        <Text
          size="captionStrong"
          numberOfLines={wrap ? 3 : 1}
          className={`shrink ${wrap ? 'my-xs' : ''} ${solid ? ON_SOLID : ink}`}
        >
          {label}
        </Text>
      </View>
    </View>
  );
}
