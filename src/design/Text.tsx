import type { ComponentProps } from 'react';
import { PixelRatio, Text as PlainText } from 'react-native';

import { classes } from '@/design/theme/classes';
import { TYPE, type TypeStyle } from '@/design/tokens/type';

export type TextProps = ComponentProps<typeof PlainText> & { size?: TypeStyle };

/** Whoever reads larger letters gets the lines that they need, unless the text shrinks to fit. */
export function Text({ size = 'body', className, numberOfLines, ...rest }: TextProps) {
  const growth = rest.adjustsFontSizeToFit ? 1 : PixelRatio.getFontScale();
  return (
    <PlainText
      {...rest}
      numberOfLines={numberOfLines && Math.ceil(numberOfLines * growth)}
      className={classes('text-app-text', TYPE[size], className)}
    />
  );
}
