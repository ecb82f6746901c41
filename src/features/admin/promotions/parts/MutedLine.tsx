import type { IconType } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';

export function MutedLine({ icon: Icon, lines, children }: { icon: IconType; lines?: number; children: string }) {
  const { textMuted } = useAppColors();
  return (
    <HStack className="items-center gap-xs">
      <Icon size={glyph.sm} color={textMuted} />
      <Text size="caption" numberOfLines={lines} className="shrink text-app-text-muted">
        {children}
      </Text>
    </HStack>
  );
}
