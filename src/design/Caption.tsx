import { Text } from '@/design/Text';

type Props = {
  /** Truncates the text to one line. */
  line?: boolean;
  /** Lets the text shrink beside other elements. */
  shrink?: boolean;
  children: string | null | undefined;
};

/** A small, muted text. Renders nothing if it is empty. */
export function Caption({ line, shrink, children }: Props) {
  if (!children) return null;
  return (
    <Text
      size="caption"
      numberOfLines={line ? 1 : undefined}
      className={shrink ? 'shrink text-app-text-muted' : 'text-app-text-muted'}
    >
      {children}
    </Text>
  );
}
