import type { ComponentProps } from 'react';

import { HStack } from '@/design/HStack';
import { Title } from '@/design/Title';
import { StatusBadge } from '@/ui/blocks/StatusBadge';

/** A title with a status badge on the right. The badge wraps to the next line if it doesn't fit. */
export function BadgedTitle({ title, badge }: { title: string; badge: ComponentProps<typeof StatusBadge> }) {
  return (
    <HStack className="flex-wrap items-center justify-between gap-x-md gap-y-xs">
      <Title aria-level={2} numberOfLines={1} className="shrink">
        {title}
      </Title>
      <HStack>
        <StatusBadge {...badge} />
      </HStack>
    </HStack>
  );
}
