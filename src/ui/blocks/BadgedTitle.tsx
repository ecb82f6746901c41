import type { ComponentProps } from 'react';

import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { StatusBadge } from '@/ui/blocks/StatusBadge';

/** A screen's title with its record's standing on the right, or under it where the badge would cut it. */
export function BadgedTitle({ title, badge }: { title: string; badge: ComponentProps<typeof StatusBadge> }) {
  return (
    <HStack className="flex-wrap items-center justify-between gap-x-md gap-y-xs">
      <Text role="heading" aria-level={2} size="title" numberOfLines={1} className="shrink">
        {title}
      </Text>
      <HStack>
        <StatusBadge {...badge} />
      </HStack>
    </HStack>
  );
}
