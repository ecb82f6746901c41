/*
 * Puts a muted title above a card whose children flow in a row and wrap when the width runs out.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Text } from '@/design/Text';
import { classes } from '@/design/theme/classes';
import { CARD } from '@/design/tokens/boxes';
import { VStack } from '@/design/VStack';

/**
 * `className` goes to the card, not to the title or the outer stack, and is passed last, after the
 * shared layout classes.
 */
type Props = { title: string; className?: string; children: ReactNode };

/** Samples of one kind, side by side on a card. */
export function Samples({ title, className, children }: Props) {
  return (
    <VStack className="gap-sm">
      <Text size="label" className="text-app-text-muted">
        {title}
      </Text>
      <View className={classes(CARD, 'flex-row flex-wrap items-center gap-md p-lg', className)}>{children}</View>
    </VStack>
  );
}
