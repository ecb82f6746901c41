import { IsRestoringProvider, useIsRestoring } from '@tanstack/react-query';
import type { ReactNode } from 'react';

/** While off, queries inside neither fetch nor re-render. Switched on, they refetch what is stale. */
export const LiveQueries = ({ on = true, children }: { on?: boolean; children: ReactNode }) => (
  <IsRestoringProvider value={!on}>{children}</IsRestoringProvider>
);

/** False on a page that is behind another one. */
export const useHasLiveQueries = () => !useIsRestoring();
