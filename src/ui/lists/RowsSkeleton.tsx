import { HStack } from '@/design/HStack';
import { VStack } from '@/design/VStack';
import { Shimmer } from '@/ui/effects/Shimmer';

const ROWS = [0, 1, 2];

/** A placeholder for rows with pictures. */
export function RowsSkeleton() {
  return (
    <VStack aria-hidden aria-busy className="gap-lg">
      {ROWS.map((row) => (
        <HStack key={row} className="items-center gap-md">
          <Shimmer className="h-figure-xxl w-figure-xxl rounded-md bg-app-border" />
          <VStack className="flex-1 gap-sm">
            <Shimmer className="h-badge-xs w-3/4 rounded-sm bg-app-border" />
            <Shimmer className="h-badge-xs w-1/2 rounded-sm bg-app-border" />
          </VStack>
        </HStack>
      ))}
    </VStack>
  );
}
