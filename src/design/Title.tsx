import { useSpokenTitle } from '@/design/buttons/spokenFocus';
import { Text, type TextProps } from '@/design/Text';

/** Names a page or dialog. */
export const Title = (props: TextProps) => <Text role="heading" size="title" {...useSpokenTitle()} {...props} />;
