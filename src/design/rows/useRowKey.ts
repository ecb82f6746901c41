import { createContext, use } from 'react';

const RowKeyContext = createContext('');

export const RowKey = RowKeyContext.Provider;

/**
 * The key of the item in this row. Lists recycle their rows, so a component that remembers a former value has to reset
 * it when this key changes.
 */
export const useRowKey = () => use(RowKeyContext);
