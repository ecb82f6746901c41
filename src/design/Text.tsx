import type { ComponentProps } from 'react';
import { Text as PlainText } from 'react-native';

import { classes } from '@/design/classes';
import { TYPE } from '@/design/tokens/type';

const SIZE = {
  '2xs': 'text-2xs',
  xs: 'text-xs',
  sm: 'text-sm',
  md: 'text-base',
  lg: 'text-lg',
  xl: 'text-xl',
  '2xl': 'text-2xl',
  '3xl': 'text-3xl',
  '4xl': 'text-4xl',
  '5xl': 'text-5xl',
  '6xl': 'text-6xl',
  ...TYPE,
};

type Look = {
  /** A text style, or a size alone in the body face. */
  size?: keyof typeof SIZE;
  bold?: boolean;
  underline?: boolean;
  strikeThrough?: boolean;
  /** At the size of a caption, whatever `size` says. */
  sub?: boolean;
  italic?: boolean;
  highlight?: boolean;
};

export type TextProps = ComponentProps<typeof PlainText> & Look;

export function Text({ size, bold, underline, strikeThrough, sub, italic, highlight, className, ...rest }: TextProps) {
  const look = { size, bold, underline, strikeThrough, sub, italic, highlight };
  return <PlainText {...rest} className={textStyle({ ...look, class: className })} />;
}

export function textStyle({ size = 'md', class: own, ...look }: Look & { class?: string }) {
  return classes(
    'text-app-text font-body',
    look.bold && 'font-bold',
    look.underline && 'underline',
    look.strikeThrough && 'line-through',
    SIZE[size],
    look.sub && 'text-xs',
    look.italic && 'italic',
    look.highlight && 'bg-yellow-500',
    own,
  );
}
