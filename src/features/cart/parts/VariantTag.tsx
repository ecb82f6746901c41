/*
 * A pill with a variant's name, after a dot in the colour of `swatch`; null or an empty string
 * leaves the dot out. A long name shrinks to keep within the pill.
 */
import { View } from 'react-native';

import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';

export function VariantTag({ name, swatch }: { name: string; swatch: string | null }) {
  return (
    <HStack className="min-h-badge-sm max-w-full items-center gap-xs self-start rounded-full border-hair border-app-border bg-app-surface-variant px-sm">
      {swatch ? (
        <View
          className="h-dot-lg w-dot-lg rounded-full border-hair border-app-text-muted"
          style={{ backgroundColor: swatch }}
        />
      ) : null}
      <Text size="captionStrong" className="shrink">
        {name}
      </Text>
    </HStack>
  );
}
