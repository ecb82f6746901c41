import type { ComponentProps } from 'react';
import { PixelRatio, Text as PlainText } from 'react-native';

import { classes } from '@/design/theme/classes';
import { TYPE, type TypeStyle } from '@/design/tokens/type';

export type TextProps = ComponentProps<typeof PlainText> & {
  size?: TypeStyle;
  /** Stands in a box that can't grow, and so keeps its number of lines with larger letters too. */
  boxed?: boolean;
};

/** Whoever reads larger letters gets the lines that they need, unless the text shrinks to fit. */
export function Text({ size = 'body', boxed, className, numberOfLines, ...rest }: TextProps) {
  const growth = boxed || rest.adjustsFontSizeToFit ? 1 : PixelRatio.getFontScale();
  return (
    <PlainText
      {...rest}
      numberOfLines={numberOfLines && Math.ceil(numberOfLines * growth)}
      className={classes('text-app-text', TYPE[size], className)}
    />
  );
}
