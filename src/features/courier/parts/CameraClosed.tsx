import type { ReactNode } from 'react';

import { VStack } from '@/design/VStack';

/** Stands where the camera would. */
export function CameraClosed({ children }: { children: ReactNode }) {
  return <VStack className="flex-1 justify-center gap-lg p-lg">{children}</VStack>;
}
