import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { classes } from '@/design/classes';

const SPACE = {
  xs: 'gap-1',
  sm: 'gap-2',
  md: 'gap-3',
  lg: 'gap-4',
  xl: 'gap-5',
  '2xl': 'gap-6',
  '3xl': 'gap-7',
  '4xl': 'gap-8',
};

type Props = ComponentProps<typeof View> & { space?: keyof typeof SPACE; reversed?: boolean };

export function VStack({ space, reversed, className, ...rest }: Props) {
  const direction = reversed ? 'flex-col-reverse' : 'flex-col';
  return <View {...rest} className={classes(direction, space && SPACE[space], className)} />;
}
