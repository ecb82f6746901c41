import ImageIcon from 'lucide-react-native/icons/image';
import { View } from 'react-native';

import { useAppColors } from '@/design/theme/useAppColors';
import { FIGURE_GLYPH, type FigureSize, glyph } from '@/design/tokens/scales';

/** Fills its frame where a photo is missing. */
export function PhotoPlaceholder({ size }: { size: FigureSize }) {
  const { textMuted } = useAppColors();
  return (
    <View aria-hidden className="h-full w-full items-center justify-center bg-app-surface-variant">
      <ImageIcon size={glyph[FIGURE_GLYPH[size]]} color={textMuted} />
    </View>
  );
}
