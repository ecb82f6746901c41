import MapIcon from 'lucide-react-native/icons/map';

import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';

export function MapPlaceholder({ label }: { label?: string }) {
  return (
    <VStack className="flex-1 items-center justify-center gap-sm">
      <MapIcon size={glyph.display} color={useAppColors().textMuted} />
      <Text size="caption" className="text-app-text-muted">
        {label}
      </Text>
    </VStack>
  );
}
