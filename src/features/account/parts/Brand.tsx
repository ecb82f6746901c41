import { Text } from 'react-native';

import { BrandMark } from '@/design/brand/BrandMark';
import { HStack } from '@/design/HStack';
import { BRAND_NAME, BRAND_WORDMARK } from '@/design/tokens/brand';
import { figure, type FigureSize } from '@/design/tokens/scales';

const { lead, accent, letterSpacing } = BRAND_WORDMARK;
/** The font size as a share of the mark's height. */
const LETTERS = 5 / 7;

/** The logo: mark and name. */
export function Brand({ size = 'sm' }: { size?: FigureSize }) {
  const fontSize = Math.round(figure[size] * LETTERS);
  return (
    <HStack accessible role="img" aria-label={BRAND_NAME} className="items-center gap-sm">
      <BrandMark size={figure[size]} />
      <Text
        numberOfLines={1}
        allowFontScaling={false} // keeps its proportion to the mark
        className="text-app-text"
        style={{
          fontFamily: 'PlusJakartaSans_800ExtraBold',
          fontSize,
          lineHeight: fontSize,
          letterSpacing: parseFloat(letterSpacing) * fontSize,
        }}
      >
        {lead}
        <Text className="text-app-primary">{accent}</Text>
      </Text>
    </HStack>
  );
}
