/*
 * Stacks a caption over a value, with an optional icon at the left. A string gets the label text
 * style, while any other node is rendered as it is. A number must therefore come inside a text
 * element, as native platforms accept raw text only there.
 */
import type { ReactNode } from 'react';

import { Caption } from '@/design/Caption';
import type { IconType } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';

/** A label with its value below. */
export function Fact({ label, value, icon: Icon }: { label: string; value: ReactNode; icon?: IconType }) {
  const { textMuted } = useAppColors();
  return (
    <HStack className="items-start gap-sm">
      {Icon && <Icon size={glyph.md} color={textMuted} />}
      <VStack className="min-w-0 flex-1 gap-xs">
        <Caption>{label}</Caption>
        {typeof value === 'string' ? <Text size="label">{value}</Text> : value}
      </VStack>
    </HStack>
  );
}
