import { Text, type TextProps } from '@/design/Text';

/** One line of text that shrinks to fit its width. */
export const FitText = (props: TextProps) => <Text {...props} numberOfLines={1} adjustsFontSizeToFit />;
