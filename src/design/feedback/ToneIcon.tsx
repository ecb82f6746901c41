import type { ComponentType } from 'react';
import { View } from 'react-native';

import { useAppColors } from '@/design/theme/useAppColors';
import { BADGE_SQUARE } from '@/design/tokens/boxes';
import type { ColorRole } from '@/design/tokens/palette';
import { BADGE_GLYPH, type BadgeSize, glyph } from '@/design/tokens/scales';
import { INK_COLOR, SOFT, SOLID, type SolidTone, type Tone } from '@/design/tokens/tones';

/** An icon of the icon set, or a drawing that takes the same properties. */
export type IconType = ComponentType<{ size?: number; color?: string; fill?: string; strokeWidth?: number }>;

type Props = {
  /** Undefined for a kind that only a newer server knows: it gets a dot. */
  icon: IconType | undefined;
  size: BadgeSize;
} & ({ soft: true; tone: Tone } | { soft?: false; tone: SolidTone });

const ON_PROMO: Partial<Record<SolidTone, ColorRole>> = { promo: 'promoInk', promoInk: 'promo' };

/** An icon on a coloured disc. */
export function ToneIcon({ icon: Icon, size, ...look }: Props) {
  const colors = useAppColors();
  const fill = look.soft ? SOFT[look.tone] : SOLID[look.tone];
  const ink = look.soft ? INK_COLOR[look.tone] : (ON_PROMO[look.tone] ?? 'onSolid');
  return (
    <View className={`shrink-0 items-center justify-center rounded-full ${BADGE_SQUARE[size]} ${fill}`}>
      {Icon ? (
        <Icon size={glyph[BADGE_GLYPH[size]]} color={colors[ink]} />
      ) : (
        <View className="h-dot-sm w-dot-sm rounded-full" style={{ backgroundColor: colors[ink] }} />
      )}
    </View>
  );
}
