import type { Ref } from 'react';
import { View } from 'react-native';

import { photographedVariants, variantThumbnail } from '@/api/products';
import type { ProductVariant } from '@/api/types/productVariant';
import { useTranslation } from '@/core/format/translation';
import { trailingPart } from '@/core/format/wording';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { accentFor } from '@/design/tokens/paints';
import { typeScale } from '@/design/tokens/type';
import { VStack } from '@/design/VStack';
import { VariantBell } from '@/features/buying/parts/VariantBell';
import { ColorDot, NameChip, PhotoTile } from '@/features/buying/parts/variantRadios';
import { paintedVariants } from '@/features/buying/rules/variants';
import { Shimmer } from '@/ui/effects/Shimmer';

type Props = {
  variants: ProductVariant[];
  thumbnails?: string[];
  /** The id of the chosen variant. */
  value: string;
  onChange: (variantId: string) => void;
  onOffer?: boolean;
  /** Gets the chosen variant's tile, if that shows a photo. */
  chosenTile?: Ref<View>;
};

/** A product's variants: as photos if one has a photo, else as colours if all have a colour, else by name. */
export function Swatches({ variants, thumbnails, value, onChange, onOffer = false, chosenTile }: Props) {
  const { t } = useTranslation();
  const painted = paintedVariants(variants);
  const photographed = photographedVariants(variants, thumbnails);
  const chosen = variants.find(({ id }) => id === value);
  const title = t(painted ? 'product:color' : 'product:option');
  const Plain = painted ? ColorDot : NameChip;

  const swatchOf = (variant: ProductVariant) => {
    const selected = variant === chosen;
    const choice = { variant, selected, accent: accentFor(onOffer), onPress: () => onChange(variant.id) };
    if (!photographed) return <Plain key={variant.id} {...choice} />;
    const url = variantThumbnail(variant, thumbnails);
    return <PhotoTile key={variant.id} {...choice} url={url} spot={selected ? chosenTile : undefined} />;
  };

  return (
    <VStack className="gap-sm">
      <HStack className="gap-xs">
        <Text size="label">{title}</Text>
        {chosen && (
          <Text size="label" className="shrink text-app-text-muted">
            {trailingPart(chosen.name)}
          </Text>
        )}
      </HStack>
      <HStack role="radiogroup" aria-label={title} className="flex-wrap gap-sm">
        {variants.map(swatchOf)}
      </HStack>
      <VariantBell variants={variants} />
    </VStack>
  );
}

export function SwatchesPlaceholder() {
  return (
    <VStack className="gap-sm">
      <View className="justify-center" style={{ height: typeScale.label.lineHeight }}>
        <Shimmer className="h-dot-md w-figure-lg rounded-full" />
      </View>
      <HStack className="gap-sm">
        {[0, 1, 2].map((index) => (
          <Shimmer key={index} className="h-badge-md w-badge-md rounded-full" />
        ))}
      </HStack>
    </VStack>
  );
}
