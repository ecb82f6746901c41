import { View } from 'react-native';

import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';

/** The heading above the rows of one day. */
export function DayHeading({ label, caption }: { label: string; caption?: string }) {
  return (
    <HStack className="items-center gap-sm rounded-lg border border-app-border bg-app-surface-variant px-md py-sm">
      <View className="h-dot-md w-dot-md rounded-full bg-app-primary" />
      <Text size="label" className="flex-1 text-app-text-muted">
        {label}
      </Text>
      {caption && <Caption>{caption}</Caption>}
    </HStack>
  );
}
