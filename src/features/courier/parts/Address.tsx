import type { ReactNode } from 'react';

import { Caption } from '@/design/Caption';
import type { IconType } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';

/** A street line over the directions to it. */
export function AddressLines({ line, reference }: { line: string | null; reference: string | null }) {
  return (
    <VStack className="min-w-0 shrink">
      {line ? <Text>{line}</Text> : null}
      {reference ? <Caption>{reference}</Caption> : null}
    </VStack>
  );
}

/** A line with a small icon before it. */
export function IconLine({ icon: Icon, children }: { icon: IconType; children: ReactNode }) {
  const { textMuted } = useAppColors();
  return (
    <HStack className="items-center gap-sm">
      <Icon size={glyph.md} color={textMuted} />
      {children}
    </HStack>
  );
}
