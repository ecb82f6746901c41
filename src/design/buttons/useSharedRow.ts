import { createContext, use } from 'react';

const SharedRowContext = createContext(false);

/** Tells action buttons that they stand beside others, so that each grows and pads itself less. */
export const SharedRow = SharedRowContext.Provider;

export const useSharedRow = () => use(SharedRowContext);
