import type { ComponentProps } from 'react';
import { PixelRatio, Text as PlainText } from 'react-native';

import { classes } from '@/design/theme/classes';
import { TYPE, type TypeStyle } from '@/design/tokens/type';

export type TextProps = ComponentProps<typeof PlainText> & {
  size?: TypeStyle;
  /** For a text in a container of fixed height: `numberOfLines` then doesn't grow with the font size of the device. */
  boxed?: boolean;
};

/** If the device is set to a larger font size, `numberOfLines` grows with it, unless the text shrinks to fit. */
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
