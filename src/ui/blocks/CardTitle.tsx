/*
 * Renders a level 2 heading with an optional icon before it; the text may shrink, so a long title
 * gives way instead of pushing past the edge.
 */
import type { IconType } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';

export function CardTitle({ icon: Icon, children }: { icon?: IconType; children: string }) {
  const { primary } = useAppColors();
  return (
    <HStack className="items-center gap-sm">
      {Icon && <Icon size={glyph.md} color={primary} />}
      <Text role="heading" aria-level={2} size="itemStrong" className="shrink">
        {children}
      </Text>
    </HStack>
  );
}
