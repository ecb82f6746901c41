import Check from 'lucide-react-native/icons/check';
import Sparkles from 'lucide-react-native/icons/sparkles';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import type { accentFor } from '@/design/tokens/paints';
import { glyph, iconStroke } from '@/design/tokens/scales';
import { briefOf } from '@/features/productTags/rules/highlights';
import { Card } from '@/ui/blocks/Card';

type Props = { description: string | null | undefined; accent: ReturnType<typeof accentFor> };

/** The first sentences of a product's description. */
export function ProductBrief({ description, accent }: Props) {
  const { t } = useTranslation();
  const color = useAppColors()[accent.color];
  const highlights = briefOf(description);
  if (!highlights.length) return null;
  return (
    <Card tone="well" pad="md" className="gap-xs">
      <HStack className="items-center gap-sm">
        <View className={`h-badge-md w-badge-md items-center justify-center rounded-full ${accent.soft}`}>
          <Sparkles size={glyph.xs} color={color} />
        </View>
        <Text size="label">{t('description')}</Text>
      </HStack>
      {highlights.map((highlight, index) => (
        <HStack key={index} className="gap-sm">
          <View className="w-badge-md items-center pt-px">
            <Check size={glyph.sm} strokeWidth={iconStroke.bold} color={color} />
          </View>
          <Text size="caption" numberOfLines={2} className="flex-1">
            {highlight}
          </Text>
        </HStack>
      ))}
    </Card>
  );
}
