import type { ReactNode } from 'react';

import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';

type Props = { title: string; hint?: string; actions: ReactNode; children: ReactNode };

/** A section of the product editor. Actions that don't fit beside the title go below it. */
export function EditorBlock({ title, hint, actions, children }: Props) {
  return (
    <VStack className="gap-md">
      <VStack className="gap-sm">
        <HStack className="min-h-control-compact flex-wrap items-center justify-between gap-sm">
          <Text size="heading" role="heading">
            {title}
          </Text>
          <HStack className="shrink flex-wrap items-center gap-sm">{actions}</HStack>
        </HStack>
        {hint && <Caption shrink>{hint}</Caption>}
      </VStack>
      {children}
    </VStack>
  );
}
