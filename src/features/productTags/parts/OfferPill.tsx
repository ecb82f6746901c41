import type { IconType } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { DEAL } from '@/design/tokens/paints';
import { glyph } from '@/design/tokens/scales';
import { ON_SOLID } from '@/design/tokens/tones';

type Props = { icon: IconType; label: string; compact?: boolean };

/** One fact about an offer, such as the saving or its end. */
export function OfferPill({ icon: Icon, label, compact = false }: Props) {
  const { onSolid } = useAppColors();
  const room = compact ? 'min-h-badge-xs px-xs' : 'min-h-badge-sm px-sm';
  return (
    <HStack className={`max-w-full items-center gap-xs self-start rounded-full ${room} ${DEAL.fill}`}>
      <Icon size={compact ? glyph.xs : glyph.sm} color={onSolid} />
      <Text size={compact ? 'tab' : 'captionStrong'} numberOfLines={1} className={`shrink tabular-nums ${ON_SOLID}`}>
        {label}
      </Text>
    </HStack>
  );
}
