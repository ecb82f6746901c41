import { Text } from '@/design/Text';

type Props = {
  /** Cut at the end of its line. */
  line?: boolean;
  /** Gives way to what stands beside it. */
  shrink?: boolean;
  children: string | null | undefined;
};

/** A muted remark. */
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
