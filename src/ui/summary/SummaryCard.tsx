import type { ReactNode } from 'react';

import type { IconType } from '@/design/feedback/ToneIcon';
import { VStack } from '@/design/VStack';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';

/** A card for `SummaryLine`s. */
export function SummaryCard({ title, icon, children }: { title?: string; icon?: IconType; children: ReactNode }) {
  return (
    <Card>
      <VStack className="gap-sm">
        {title && <CardTitle icon={icon}>{title}</CardTitle>}
        <VStack>{children}</VStack>
      </VStack>
    </Card>
  );
}
