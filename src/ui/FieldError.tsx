/*
 * Shows an error message in the danger colour beside a warning icon, and marks the row as a live
 * region for screen readers.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';

import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { glyph } from '@/design/tokens/scales';
import { useAppColors } from '@/design/useAppColors';

/**
 * An empty `text` still draws the icon, so render this only while there is an error.
 */
export function FieldError({ text }: { text: string }) {
  // The icon takes its colour as a prop, so the theme value is read here, while the text gets its
  // own from a class.
  const { danger } = useAppColors();
  // With "polite", a screen reader finishes what it is saying before it reads the message. The
  // text may shrink below its natural width, so a long message wraps beside the icon instead of
  // pushing out of the row.
  return (
    <HStack aria-live="polite" className="items-center gap-xs">
      <CircleAlert size={glyph.sm} color={danger} />
      <Text size="caption" className="min-w-0 flex-1 text-app-danger">
        {text}
      </Text>
    </HStack>
  );
}
