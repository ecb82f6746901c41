import Trophy from 'lucide-react-native/icons/trophy';

import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';

/** Says that the customer has won a prize. */
export function WonBox({ title, text }: { title?: string; text: string }) {
  const { promoInk } = useAppColors();
  return (
    <HStack className="items-center gap-md rounded-lg bg-app-promo p-md">
      <Trophy size={title ? glyph.display : glyph.xxl} color={promoInk} />
      <VStack className="min-w-0 flex-1 gap-xs">
        {title && (
          <Text size="heading" className="text-app-promo-ink">
            {title}
          </Text>
        )}
        <Text size="label" className="text-app-promo-ink">
          {text}
        </Text>
      </VStack>
    </HStack>
  );
}
