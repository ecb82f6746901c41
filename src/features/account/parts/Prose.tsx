import { Text, type TextProps } from '@/design/Text';

/** A justified paragraph with hyphenation. */
export function Prose({ className = '', ...rest }: Omit<TextProps, 'size'>) {
  return (
    <Text {...rest} android_hyphenationFrequency="normal" className={`text-justify web:hyphens-auto ${className}`} />
  );
}
