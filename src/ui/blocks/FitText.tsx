import { Text, type TextProps } from '@/design/Text';

/** One line, drawn smaller where it has too little room. */
export const FitText = (props: TextProps) => <Text {...props} numberOfLines={1} adjustsFontSizeToFit />;
