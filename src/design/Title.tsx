import { useScreenReaderTitle } from '@/design/buttons/screenReaderFocus';
import { Text, type TextProps } from '@/design/Text';

/** The title of a page or dialog. */
export const Title = (props: TextProps) => <Text role="heading" size="title" {...useScreenReaderTitle()} {...props} />;
