import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { classes } from '@/design/theme/classes';

export function VStack({ className, ...rest }: ComponentProps<typeof View>) {
  return <View {...rest} className={classes('flex-col', className)} />;
}
