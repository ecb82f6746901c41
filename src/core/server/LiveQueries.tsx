import { IsRestoringProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';

/** Whether the reads within hear of changes; when they begin to, they ask again for what is no longer fresh. */
export const LiveQueries = ({ on = true, children }: { on?: boolean; children: ReactNode }) => (
  <IsRestoringProvider value={!on}>{children}</IsRestoringProvider>
);
