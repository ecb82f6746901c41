import type { ReactNode } from 'react';

import { useLaunched } from '@/shell/launch/launch';

/** Around what must not appear over the intro. */
export const LaunchGate = ({ children }: { children: ReactNode }) => useLaunched() && children;
