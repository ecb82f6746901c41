import type { ReactNode } from 'react';

import { VStack } from '@/design/VStack';

/** Shown in place of the camera. */
export function CameraClosed({ children }: { children: ReactNode }) {
  return <VStack className="flex-1 justify-center gap-lg p-lg">{children}</VStack>;
}
