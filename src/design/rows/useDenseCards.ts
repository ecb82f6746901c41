import { createContext, use } from 'react';

const DenseContext = createContext(false);

/** Makes the product cards inside more compact. */
export const DenseCards = DenseContext.Provider;

export const useDenseCards = () => use(DenseContext);
