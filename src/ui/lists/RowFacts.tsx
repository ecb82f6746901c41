import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { StatusBadge, type StatusBadgeProps } from '@/ui/blocks/StatusBadge';

/** A row's subtitle of small lines and, under them, its badges; an empty line takes no room. */
export function RowFacts({ lines, badges }: { lines: string[]; badges: StatusBadgeProps[] }) {
  return (
    <>
      {lines.filter(Boolean).map((line) => (
        <Text key={line} size="caption" numberOfLines={1} className="text-app-text-muted">
          {line}
        </Text>
      ))}
      {badges.length > 0 && (
        <HStack className="mt-xs flex-wrap gap-xs">
          {badges.map((badge) => (
            <StatusBadge key={badge.label} {...badge} />
          ))}
        </HStack>
      )}
    </>
  );
}
