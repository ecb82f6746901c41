/*
 * Renders a level 3 heading with an optional small icon. Icon and text are muted separately, one
 * by a colour value and the other by a class, so a change of colour has to be made in both.
 */
import type { IconType } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';

/** A small, muted heading, one level below `CardTitle`. */
export function PanelHeading({ icon: Icon, children }: { icon?: IconType; children: string }) {
  const { textMuted } = useAppColors();
  return (
    <HStack className="items-center gap-sm">
      {Icon && <Icon size={glyph.sm} color={textMuted} />}
      <Text role="heading" aria-level={3} size="label" className="shrink text-app-text-muted">
        {children}
      </Text>
    </HStack>
  );
}
