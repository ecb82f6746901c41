import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { StatusBadge, type StatusBadgeProps } from '@/ui/blocks/StatusBadge';

/** The subtitle of a row: small lines with badges below. Empty lines are left out. */
export function RowFacts({ lines, badges }: { lines: string[]; badges: StatusBadgeProps[] }) {
  return (
    <>
      {lines.filter(Boolean).map((line) => (
        <Caption key={line} line>
          {line}
        </Caption>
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
