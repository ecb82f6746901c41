import type { ReactNode } from 'react';

import { Text } from '@/design/Text';
import { Title } from '@/design/Title';
import { VStack } from '@/design/VStack';
import { Brand } from '@/features/account/parts/Brand';

/** The head of a `BareScreen`: brand, title and subtitle. */
export function Masthead({ title, subtitle }: { title: ReactNode; subtitle: string }) {
  return (
    <VStack className="items-center gap-lg">
      <Brand size="lg" />
      <VStack className="items-center gap-sm px-lg">
        {typeof title === 'string' ? (
          <Title size="display" className="text-center">
            {title}
          </Title>
        ) : (
          title
        )}
        <Text className="text-center text-app-text-muted">{subtitle}</Text>
      </VStack>
    </VStack>
  );
}
