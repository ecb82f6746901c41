import { Text } from '@/design/Text';

/** A muted remark; a `line` is cut at its end. */
export function Caption({ line, children }: { line?: boolean; children: string | null | undefined }) {
  if (!children) return null;
  return (
    <Text size="caption" numberOfLines={line ? 1 : undefined} className="text-app-text-muted">
      {children}
    </Text>
  );
}
