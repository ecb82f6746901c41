import ImageIcon from 'lucide-react-native/icons/image';
import { View } from 'react-native';

import { useAppColors } from '@/design/theme/useAppColors';
import { FIGURE_GLYPH, type FigureSize, glyph } from '@/design/tokens/scales';

/** Shown instead of a missing photo. Fills its parent. */
export function PhotoPlaceholder({ size }: { size: FigureSize }) {
  const { textMuted } = useAppColors();
  return (
    <View aria-hidden className="h-full w-full items-center justify-center bg-app-surface-variant">
      <ImageIcon size={glyph[FIGURE_GLYPH[size]]} color={textMuted} />
    </View>
  );
}
