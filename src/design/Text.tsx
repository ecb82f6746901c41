import type { ComponentProps } from 'react';
import { Text as PlainText } from 'react-native';

import { classes } from '@/design/classes';
import { TYPE, type TypeStyle } from '@/design/tokens/type';

export type TextProps = ComponentProps<typeof PlainText> & { size?: TypeStyle };

export function Text({ size = 'body', className, ...rest }: TextProps) {
  return <PlainText {...rest} className={classes('text-app-text', TYPE[size], className)} />;
}
