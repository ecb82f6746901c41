/*
 * Draws a small muted heading for a panel, with an optional icon before the text in the same muted
 * tone.
 */
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { glyph } from '@/design/tokens/scales';
import type { IconType } from '@/design/ToneIcon';
import { useAppColors } from '@/design/useAppColors';

/** Quieter than a `CardTitle`. */
export function PanelHeading({ icon: Icon, children }: { icon?: IconType; children: string }) {
  // Read for the icon, which takes a colour value rather than a class.
  const { textMuted } = useAppColors();
  // Without an icon the text stands alone at the start of the row. The prop is renamed to `Icon`
  // because JSX treats a lowercase tag as a built-in element, not as a variable.
  return (
    <HStack className="items-center gap-sm">
      {Icon && <Icon size={glyph.sm} color={textMuted} />}
      <Text size="label" className="shrink text-app-text-muted">
        {children}
      </Text>
    </HStack>
  );
}
