import type { ReactNode } from 'react';

import { useLaunched } from '@/shell/launch/launch';

/** Renders its children once the intro has ended, such as dialogs that open by themselves. */
export const LaunchGate = ({ children }: { children: ReactNode }) => useLaunched() && children;
