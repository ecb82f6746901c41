import { Text, type TextProps } from '@/design/Text';

/** A paragraph with even edges, which takes hyphens to have no holes in narrow columns. */
export function Prose({ className = '', ...rest }: Omit<TextProps, 'size'>) {
  return (
    <Text {...rest} android_hyphenationFrequency="normal" className={`text-justify web:hyphens-auto ${className}`} />
  );
}
