import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';

import type { IconType } from '@/design/feedback/ToneIcon';
import { VStack } from '@/design/VStack';
import { Card } from '@/ui/blocks/Card';
import { Section } from '@/ui/blocks/Section';

type Props = { icon: IconType; title: string; caption: string; ref?: Ref<View>; children: ReactNode };

export function CheckoutSection({ ref, children, ...head }: Props) {
  return (
    <View ref={ref} collapsable={false}>
      <Card>
        <Section wrap {...head}>
          <VStack className="gap-md">{children}</VStack>
        </Section>
      </Card>
    </View>
  );
}
