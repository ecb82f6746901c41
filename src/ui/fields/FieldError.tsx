import CircleAlert from 'lucide-react-native/icons/circle-alert';

import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';

/** An error that screen readers announce when it appears; Android needs `collapsable={false}` for that. */
export function FieldError({ id, text }: { id?: string; text: string }) {
  const { danger } = useAppColors();
  return (
    <HStack id={id} aria-live="polite" collapsable={false} className="items-center gap-xs">
      <CircleAlert size={glyph.sm} color={danger} />
      <Text size="caption" className="min-w-0 flex-1 text-app-danger">
        {text}
      </Text>
    </HStack>
  );
}
