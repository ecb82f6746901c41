import CircleAlert from 'lucide-react-native/icons/circle-alert';

import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';

/** It is read out when it appears, for which a phone needs it as a view of its own. */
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
