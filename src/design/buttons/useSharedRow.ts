import { createContext, use } from 'react';

const SharedRowContext = createContext(false);

/** True around several action buttons in a row: each one grows, with less padding. */
export const SharedRow = SharedRowContext.Provider;

export const useSharedRow = () => use(SharedRowContext);
