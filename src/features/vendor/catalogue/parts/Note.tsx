import { Text } from '@/design/Text';

/** A quiet line that explains what stands beside it. */
export function Note({ children }: { children: string }) {
  return (
    <Text size="caption" className="shrink text-app-text-muted">
      {children}
    </Text>
  );
}
