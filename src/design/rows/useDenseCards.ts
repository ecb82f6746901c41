import { createContext, use } from 'react';

const DenseContext = createContext(false);

/** Product cards below it take less room. */
export const DenseCards = DenseContext.Provider;

export const useDenseCards = () => use(DenseContext);
