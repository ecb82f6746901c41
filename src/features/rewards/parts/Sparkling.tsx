import Sparkles from 'lucide-react-native/icons/sparkles';

import { HStack } from '@/design/HStack';
import { Text, type TextProps } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { Title } from '@/design/Title';
import { glyph } from '@/design/tokens/scales';

/** A festive line between two sparks. */
export function Sparkling({ size = 'display', className = '', ...text }: TextProps) {
  const { promo } = useAppColors();
  const Line = text.role === 'heading' ? Title : Text;
  return (
    <HStack className="max-w-full items-center justify-center gap-sm">
      <Sparkles size={glyph.lg} color={promo} />
      <Line {...text} size={size} className={`shrink text-center ${className}`} />
      <Sparkles size={glyph.lg} color={promo} />
    </HStack>
  );
}
