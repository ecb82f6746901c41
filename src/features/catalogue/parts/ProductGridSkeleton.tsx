import { HStack } from '@/design/HStack';
import { VStack } from '@/design/VStack';
import { Shimmer } from '@/ui/effects/Shimmer';

const ROWS = [0, 1, 2];

/** The placeholder of a product grid while its first page loads. */
export function ProductGridSkeleton() {
  return (
    <VStack aria-hidden aria-busy className="gap-lg">
      {ROWS.map((row) => (
        <HStack key={row} className="gap-md">
          <CardSkeleton />
          <CardSkeleton />
        </HStack>
      ))}
    </VStack>
  );
}

function CardSkeleton() {
  return (
    <VStack className="flex-1 gap-sm">
      <Shimmer className="aspect-square w-full rounded-lg bg-app-border" />
      <Shimmer className="h-badge-xs w-3/4 rounded-sm bg-app-border" />
      <Shimmer className="h-badge-sm w-1/2 rounded-sm bg-app-border" />
    </VStack>
  );
}
